/*
 * Registers the drawing model and a badge that takes its number from it, tied to the drawing's red
 * dot event.
 */
import { RedDotEvent } from "../../base";
import type { Feature } from "../feature";
import { badge } from "../reddot/badge";
import { MoneyDrawingModel } from "./MoneyDrawingModel";

export default {
  models: { MoneyDrawingModel },
  redDots: {
    Reddot_MoneyDrawing: badge("MoneyDrawingView", () => MoneyDrawingModel.Ins.GetRedNum(), [
      RedDotEvent.Reddot_MoneyDrawing,
    ]),
  },
} satisfies Feature;
