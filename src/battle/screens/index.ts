// The scripts that the files of battle screens name.
import "./hud/GameUI";
import "./pause/HelpSkillUI";
import "./pause/PauseUI";
import "./result/ResultFail";
import "./result/ResultSuccess";
import "./offers/SkillOptionPanel";
