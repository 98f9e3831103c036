import { TcBaseView } from "../../ui";

/** Tells for which age the game is made. */
export class ShiLingView extends TcBaseView {}
