import { ports, StateType } from "../../base";
import { UiComponent } from "../../engine";
import { ViewCell } from "./layers";
import { UIViewGroup } from "./UIViewGroup";

/** Layers that stay shown in battle. */
const fightShowCell: readonly ViewCell[] = [
  ViewCell.InGameTop,
  ViewCell.UITop,
  ViewCell.UIGuide,
  ViewCell.UITips,
  ViewCell.OpenAnim,
  ViewCell.UIPlayerClick,
];

/** All layers, and which of them the windows above leave to be seen. */
export class ViewLayers {
  /** All layers stand in it. */
  readonly root = new UiComponent();
  readonly groups: ReadonlyMap<ViewCell, UIViewGroup>;

  constructor() {
    this.root.name = "FuiGRoot";
    const groups = new Map<ViewCell, UIViewGroup>();
    for (let layer = ViewCell.UIBottom; layer < ViewCell.Max; layer++) {
      const group = new UIViewGroup(layer);
      groups.set(layer, group);
      this.root.addChild(group.parentNode);
    }
    this.groups = groups;
  }

  Get(layer: ViewCell): UIViewGroup {
    return this.groups.get(layer)!;
  }

  /** Full-screen pages hide the home screen and its pages. */
  OptUIBottomView(): void {
    const isFull = this.Get(ViewCell.FullBottom).IsOpenView();
    const isHomeShown = !isFull && !this.Get(ViewCell.UIBottom2).IsOpenView();
    this.Get(ViewCell.UIBottom).SetParentShow(isHomeShown);
    this.Get(ViewCell.UIBottom1).SetParentShow(isHomeShown);
    this.Get(ViewCell.UIBottom2).SetParentShow(!isFull);
    this.Get(ViewCell.Money).SetParentShow(!isFull);
  }

  /** A battle leaves only the layers that belong over it, and a 3D window takes away all below it. */
  Scale(): void {
    const isBattle = ports.states.GetCurState() === StateType.Battle;
    const is3d = this.Get(ViewCell.View_3d).viewList.some((view) => view.viewIns);
    for (const [layer, group] of this.groups) {
      const isAway = (isBattle && !fightShowCell.includes(layer)) || (is3d && layer < ViewCell.View_3d);
      group.SetParentSize(isAway ? 0 : 1);
    }
  }
}
