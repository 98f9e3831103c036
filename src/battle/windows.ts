// Battles have a scene, and views over it: their scripts come with the windows' classes.
import "./screens";
import "./view";

export { GamingPausingView } from "./screens/pause/GamingPausingView";
