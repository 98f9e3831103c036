import { inPackage } from "#layout";
import { ink, textColors } from "../../../content/art/palette";
import { Bar, Bright, Button, Card, Heading, HelpButton, ItemIcon, PopUp } from "../../ui/layout";

const width = 660;
const edge = 30;
const panel = width - 2 * edge;
const chest = { width: panel / 3, height: 150 };
const row = 148;

export default inPackage("GameMoment", {
  GameMomentView: (
    <PopUp title="游戏圈" width={width} height={1000}>
      <image src="club_meeting" x={edge} y={74} width={panel} height={220} />
      <HelpButton name="helpBtn" x={width - edge - 74} y={86} />
      <Heading name="curGetTimesText" size={26} x={edge} y={306} width={panel} height={44} align="center" />
      <list
        name="progressList"
        item="ProgressItem"
        x={edge}
        y={354}
        width={panel}
        height={chest.height}
        flow="row"
        scroll="none"
      />
      <list
        name="missionList"
        item="MissionItem"
        x={edge}
        y={526}
        width={panel}
        height={2 * row + 12}
        lineGap={12}
        scroll="none"
      />
      <Button name="goToBtn" kind="main" label="去逛逛" x={(width - 300) / 2} y={858} />
    </PopUp>
  ),

  /** A piece of the way, with the chest at its end. */
  ProgressItem: (
    <component {...chest}>
      <Bar name="slider" thin color="honey" width={chest.width - 8} x={4} y={92} />
      <component name="lightNode" x={chest.width / 2 - 52} width={104} height={104} touchable={false}>
        <image src="well" width={104} height={104} />
      </component>
      <loader name="itemIcon" x={chest.width / 2 - 42} y={8} width={84} height={84} />
      <Bright
        name="itemCount"
        size={22}
        x={chest.width / 2 - 46}
        y={70}
        width={92}
        height={30}
        align="right"
      />
      <component name="darkNode" x={chest.width / 2 - 28} y={20} width={56} height={56} touchable={false}>
        <image src="tick" width={64} height={64} />
      </component>
      <Heading
        name="progressText"
        size={24}
        color={textColors.body}
        y={114}
        width={chest.width}
        height={34}
        align="center"
      />
    </component>
  ),

  MissionItem: (
    <Card width={panel} height={row}>
      <ItemIcon name="itemIcon" x={16} y={12} />
      {/* The second line tells how often: in red on the card, and once it is done in a green for dark ground. */}
      <graph
        name="DoneBg"
        x={146}
        y={69}
        width={84}
        height={38}
        corner={19}
        fillColor={ink}
        touchable={false}
      />
      <Heading name="missionText" size={26} leading={10} x={156} y={24} width={240} height={92} />
      <Button name="getBtn" kind="rowYes" x={panel - 193} y={36} />
    </Card>
  ),
});
