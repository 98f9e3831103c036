import { Button } from "../../../ui/layout";
import { resultScreen } from "./screen";

export default resultScreen("ResultSuccess", {
  banner: "result_banner_won",
  title: "大获全胜",
  awards: 800,
  children: <Button name="btnNext" kind="main" label="下一层" x={395} y={1080} />,
});
