import { IconName } from "../../shared/icons";
import { format } from "../../shared/text";

/** The garden in which the heroes wait. */
export const garden = "resources/animation/home/home.skel";

/** The chapter's island over it. */
export const island = format(IconName.BigTexture, format(IconName.home_img_chaptImg, 1));
