import { Frame, Note } from "../../../ui/layout";
import { battleView } from "../battleView";

const width = 690;

export default battleView(
  "HelpSkillUI",
  { fields: { bgColor: "#b32a1530" } },
  <Frame name="view" title="请帮手" width={width} height={500} centerX={0} centerY={-40}>
    <Note text="选一位帮手，看完一段视频就到" x={30} y={58} width={width - 60} height={36} align="center" />
    <list
      name="list"
      item="Battle/HelpSkill"
      x={33}
      y={104}
      width={width - 54}
      height={352}
      flow="row"
      columnGap={12}
    />
  </Frame>,
);
