/*
 * Joins the skeletons of all shot families into one map from resource path to skeleton.
 */
import type { SkeletonMap } from "../../tools/skeleton";
import { earth } from "./shots/earth";
import { fire } from "./shots/fire";
import { light } from "./shots/light";
import { marks } from "./shots/marks";
import { sparks } from "./shots/sparks";
import { thunder } from "./shots/thunder";
import { toys } from "./shots/toys";
import { water } from "./shots/water";
import { wood } from "./shots/wood";

/** What the heroes' shots look like, by the names that `content/shots` uses. */
const all = { ...fire, ...water, ...wood, ...thunder, ...earth, ...light, ...sparks, ...marks, ...toys };

/**
 * Key 14 becomes `resources/animation/shot/14.skel`. Keys must differ between families, since a
 * later spread replaces an earlier entry of the same name.
 */
export default Object.fromEntries(
  Object.entries(all).map(([name, skeleton]) => [`resources/animation/shot/${name}.skel`, skeleton]),
) satisfies SkeletonMap;
