import { inPackage } from "#layout";
import { Button } from "../../ui/layout";

export default inPackage("LoginWin", {
  LoginWin: (
    <component width={750} height={1334}>
      <component name="LoginBaseCom" src="LoginBase/LoginBaseCom" left={0} right={0} top={0} bottom={0} />
      <component name="LoginTestNode" width={440} height={70} centerX={0} bottom={360}>
        <image src="glass_round" left={0} right={0} top={0} bottom={0} />
        <input name="AccinputLabel" x={20} width={400} height={70} size={30} align="center" color="#ffffff" prompt="请输入账号" />
      </component>
      <Button name="LoginButton" kind="main" centerX={0} bottom={220} />
      <Button name="EnterGame" kind="main" centerX={0} bottom={220} />
    </component>
  ),
});
