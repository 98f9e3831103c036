import { inPackage } from "#layout";
import { LoadBar } from "./painting";

export default inPackage("Loading", {
  LoadingWin: (
    <component width={750} height={1334}>
      <component name="LoginBaseCom" src="LoginBase/LoginBaseCom" left={0} right={0} top={0} bottom={0} />
      {/* The page's own splash has shown the first half of the start: the bar goes on from there. */}
      <LoadBar min={-1} />
    </component>
  ),
});
