import { Component, type Prefab, registerScript } from "../../engine";

/** On the film's prefab: its stages, which load with it. */
export class FilmStages extends Component {
  stages: readonly Prefab[] = [];
}

registerScript("FilmStages", FilmStages);
