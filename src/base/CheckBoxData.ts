export enum CheckBoxType {
  /** One button. */
  ConfType = 0,
  CancelAndConfType = 1,
  /** Two advert buttons. */
  ADType = 2,
}

/** What the confirm dialog "CheckBoxView" shows; made fresh by each caller. */
export class CheckBoxData {
  checkBoxType = CheckBoxType.ConfType;
  title?: string;
  desc?: string;
  /** 0 left, 1 centre, else right. */
  descAlign = 1;
  okFun?: () => void;
  cancelFun?: () => void;
  textFun?: () => void;
  okBtnText?: string;
  cancelBtnText?: string;
  /** Once it says no the question goes by itself: its reason has gone. */
  isAsked: () => boolean = () => true;
  /** A tap outside closes the dialog. */
  isMaskCanTouch = false;

  constructor(fields?: Partial<CheckBoxData>) {
    Object.assign(this, fields);
  }
}
