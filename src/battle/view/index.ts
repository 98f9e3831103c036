// The scripts that the battle's scene names.
import "./board/HeroCtrlView";
import "./monsters/HeadUpDisplay";
import "./monsters/MonsterLayer";
import "./scene/GridLayer";
import "./scene/MapLayer";
import "./scene/NodeCtrl";
