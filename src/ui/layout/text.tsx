import { type Color, ink, textColors, tones } from "../../../content/art/palette";
import type { TextProps } from "../../shared/layout/format";

/*
 * The few ways in which the game writes. Each takes every property of a text;
 * long texts shrink or wrap where a width is given.
 */

/** Outlines make texts readable on coloured ground; here by the text's size. */
const outline = (size: number) => Math.max(4, Math.round(size / 5));

/** Names of things on paper. */
export const Heading = (props: TextProps) => (
  <text
    font="TITLE"
    size={30}
    color={textColors.strong}
    vAlign="middle"
    autoSize={fitting(props)}
    {...props}
  />
);

/** Running text on paper: wraps within its width. */
export const Body = (props: TextProps) => (
  <text size={24} color={textColors.body} leading={8} autoSize={props.width ? "height" : "both"} {...props} />
);

/** Hints and remarks on paper. */
export const Note = (props: TextProps) => (
  <text size={22} color={textColors.quiet} vAlign="middle" autoSize={fitting(props)} {...props} />
);

/** Light letters with a dark line around: on scenery, bars and pictures. */
export const Bright = ({ size = 26, ...props }: TextProps) => (
  <text
    font="TITLE"
    size={size}
    color={textColors.light}
    stroke={outline(size)}
    strokeColor={ink}
    vAlign="middle"
    autoSize={fitting(props)}
    {...props}
  />
);

/** Light letters on something painted: their outline is the dark tone of that colour. */
export const On = ({ ground, ...props }: TextProps & { ground: Color }) => (
  <Bright strokeColor={ground === "stone" ? ink : tones(ground).deep} {...props} />
);

/** A text that has been given a width stays within it. */
const fitting = ({ width }: TextProps) => (width ? "shrink" : "both");
