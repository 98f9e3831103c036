// The scripts that the files of battle screens name.
import "./bars/CommanderMixSkill";
import "./bars/CommanderTip";
import "./bars/CommanderToySkill";
import "./damage/BubbleTip";
import "./damage/StatsUI";
import "./damage/TotalDamageUI";
import "./hud/GameUI";
import "./pause/HelpSkillUI";
import "./pause/PauseUI";
import "./result/ResultFail";
import "./result/ResultSuccess";
import "./offers/SkillOptionPanel";
import "./revive/ReviveUI";
import "./offers/PassAwardUI";
import "./offers/PassRouletteUI";
