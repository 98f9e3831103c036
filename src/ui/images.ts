import { glog, LogTag, ResMgr } from "../base";
import { UiPackage } from "../engine";
import { IconName } from "../shared/icons";
import { QualityColor, QualityColorDim } from "../shared/quality";
import { format } from "../shared/text";

/** Address of an image by its name, for loaders; nothing when no loaded package has it. Files are their own address. */
export function GetImageUrl(name: string | number | undefined, log = true): string | undefined {
  const resName = `${name ?? ""}`;
  if (!resName) {
    glog.Error(LogTag.Res, "传入的资源名resName为空，请检查!!!");
    return undefined;
  }
  if (resName.endsWith(".png")) return resName;
  const first = ResMgr._itemUrlDic.Get(resName);
  if (!first) {
    if (log) glog.Error(LogTag.Res, `资源${resName}找不到对应包, 请检查json是否导出!!!`);
    return undefined;
  }
  for (const packageName of [first, ...(ResMgr._repItemUrlDic.Get(resName) ?? [])]) {
    const url = UiPackage.getItemURL(packageName, resName);
    if (url) return url;
  }
  if (log) {
    glog.Error(LogTag.Res, `加载资源${resName}的Url为空，请确认包${first}是否正确加载！！！`);
    glog.Error(LogTag.Res, "包改名后，图片索引中可能有冲突，请重新导出");
    glog.Error(LogTag.Res, "请优化图片的查找方式");
  }
  return undefined;
}

export const GetJobImage = (job: number, second = false): string | undefined =>
  GetImageUrl(format(IconName.hero_icon_job, job) + (second ? "_02" : ""));

export const GetSkillIconImage = (icon: string | number): string => `atlas/skill/${icon}.png`;

export enum QualityColorType {
  /** For dark grounds. */
  Dim = 0,
  Bright = 1,
}

export const GetQuaColor = (quality: number, style = QualityColorType.Dim): string | undefined =>
  (style === QualityColorType.Dim ? QualityColorDim : QualityColor)[quality];
