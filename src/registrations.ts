/*
 * Ties the names used in layouts and page tables to the classes that do the work. One table holds
 * pages and components by path, the other holds elements by short name, and `registerClasses`
 * copies both into the engine's class registry and the paths also into the page registry. It has
 * to run before a layout that uses these names is built. The keys are plain strings that must
 * match the layouts letter for letter; they need not match the place of the source. AddressForm,
 * for one, is imported from a folder `address` that its key doesn't have, and RadioBoxScript comes
 * from `components` but is keyed under `view/me`.
 */
import { Ani_breath } from './components/Ani_breath'
import { CWonderBox, CWonderImage, CWonderLabel, CWonderPhoto, CWonderText } from './components/CWonder'
import { LengthLimitedText } from './components/LengthLimitedText'
import { mySlider } from './components/mySlider'
import { Quibo_ScaleButton } from './components/Quibo_ScaleButton'
import { RadioBoxScript } from './components/RadioBoxScript'
import { SoundButton } from './components/SoundButton'
import { pages } from './core/pages/pageClasses'
import { QuiboSoundManager } from './core/QuiboSoundManager'
import { type Class, classes } from './engine/common'
import { ActivityHome } from './view/activity/ActivityHome'
import { ActivityReward } from './view/activity/ActivityReward'
import { ActivityRules } from './view/activity/ActivityRules'
import { SuperReward } from './view/activity/SuperReward'
import { CardCourse } from './view/cards/CardCourse'
import { CardCourseSection } from './view/cards/CardCourseSection'
import { CardEmpty } from './view/cards/CardEmpty'
import { CardThinking } from './view/cards/CardThinking'
import { ClassmateMeetingHomePanel } from './view/classmateMeeting/homePanel/ClassmateMeetingHomePanel'
import { ClassmateMeetingWelcomePage } from './view/classmateMeeting/homePanel/ClassmateMeetingWelcomePage'
import { Emblem } from './view/classmateMeeting/parkourGame/Emblem'
import { GameActionPanel } from './view/classmateMeeting/parkourGame/GameActionPanel'
import { GameLevelPanel } from './view/classmateMeeting/parkourGame/GameLevelPanel'
import { GameResultPanel } from './view/classmateMeeting/parkourGame/GameResultPanel'
import { GameResultRole } from './view/classmateMeeting/parkourGame/GameResultRole'
import { ParkourGame } from './view/classmateMeeting/parkourGame/ParkourGame'
import { ParkourGameLoadingItem } from './view/classmateMeeting/parkourGame/ParkourGameLoadingItem'
import { ParkourGameLoadingPanel } from './view/classmateMeeting/parkourGame/ParkourGameLoadingPanel'
import { ParkourGameMatchPanel } from './view/classmateMeeting/parkourGame/ParkourGameMatchPanel'
import { ParkourGameMatchRoleItem } from './view/classmateMeeting/parkourGame/ParkourGameMatchRoleItem'
import { ParkourRole } from './view/classmateMeeting/parkourGame/ParkourRole'
import { SubjectPanel } from './view/classmateMeeting/parkourGame/SubjectPanel'
import { RankingList } from './view/classmateMeeting/RankingList'
import { StudentItem } from './view/classmateMeeting/StudentItem'
import { AlertView } from './view/common/AlertView'
import { AddressForm } from './view/common/address/AddressForm'
import { BackGround } from './view/common/BackGround'
import { Cross } from './view/common/Cross'
import { Loading } from './view/common/Loading'
import { MustReadBeforeBuyPanel } from './view/common/MustReadBeforeBuyPanel'
import { ParentAuth } from './view/common/ParentAuth'
import { ProgressView } from './view/common/ProgressView'
import { Resend } from './view/common/Resend'
import { ShareView } from './view/common/ShareView'
import { Tips } from './view/common/Tips'
import { Toast } from './view/common/Toast'
import { UnlockAlertView } from './view/common/UnlockAlertView'
import { UserAgreement_view } from './view/common/UserAgreement_view'
import { Brave_Chanllenge } from './view/course/Brave_Chanllenge'
import { Course } from './view/course/Course'
import { Flip_Platform } from './view/course/Flip_Platform'
import { Study_Report } from './view/course/Study_Report'
import { CourseList } from './view/courseList/CourseList'
import { CourseStepBox } from './view/courseList/CourseStepBox'
import { ExpandHome } from './view/expand/ExpandHome'
import { PictureBookAchievement } from './view/expand/pictureBook/PictureBookAchievement'
import { PictureBookAchievementDetail } from './view/expand/pictureBook/PictureBookAchievementDetail'
import { PictureBookDesc } from './view/expand/pictureBook/PictureBookDesc'
import { PictureBookFinish } from './view/expand/pictureBook/PictureBookFinish'
import { PictureBookHome } from './view/expand/pictureBook/PictureBookHome'
import { PictureBookPage } from './view/expand/pictureBook/PictureBookPage'
import { PictureBookPlay } from './view/expand/pictureBook/PictureBookPlay'
import { SleepStoryHome } from './view/expand/sleepStory/SleepStoryHome'
import { SleepStoryPage } from './view/expand/sleepStory/SleepStoryPage'
import { SleepStoryShare } from './view/expand/sleepStory/SleepStoryShare'
import { HomePage } from './view/homepage/HomePage'
import { Launch } from './view/launch/Launch'
import { Login } from './view/login/Login'
import { Login_BindPhone } from './view/login/Login_BindPhone'
import { Login_phoneNumber } from './view/login/Login_phoneNumber'
import { StartPage } from './view/login/StartPage'
import { AddressListItem } from './view/mall/AddressListItem'
import { MallAddressPanel } from './view/mall/MallAddressPanel'
import { MallHome } from './view/mall/MallHome'
import { MallItem } from './view/mall/MallItem'
import { ProductDetails } from './view/mall/ProductDetails'
import { ProductSpecs } from './view/mall/ProductSpecs'
import { ShopConfirmOrder } from './view/mall/ShopConfirmOrder'
import { ShopOrderDetails } from './view/mall/ShopOrderDetails'
import { MarketingView } from './view/marketing/MarketingView'
import { Me } from './view/me/meHome/Me'
import { MeHomeModifyFace } from './view/me/meHome/MeHomeModifyFace'
import { MeHomeNoticeView } from './view/me/meHome/MeHomeNoticeView'
import { MeHomeStepBox } from './view/me/meHome/MeHomeStepBox'
import { MyInfoHome } from './view/me/myInfo/MyInfoHome'
import { CacheClearNoticeView } from './view/me/mySettings/CacheClearNoticeView'
import { EyeProtectView } from './view/me/mySettings/EyeProtectView'
import { MySettingAboutUs } from './view/me/mySettings/MySettingAboutUs'
import { MySettingClearCache } from './view/me/mySettings/MySettingClearCache'
import { MySettingEyeProtect } from './view/me/mySettings/MySettingEyeProtect'
import { MySettingsHome } from './view/me/mySettings/MySettingsHome'
import { MySettingWifi } from './view/me/mySettings/MySettingWifi'
import { MyShoppingHome } from './view/me/myShopping/MyShoppingHome'
import { OrderDetails } from './view/me/myShopping/OrderDetails'
import { OpeningShow } from './view/openingShow/OpeningShow'
import { PayBindPhone } from './view/pay/PayBindPhone'
import { PayHome } from './view/pay/PayHome'
import { PayOrdersPanel } from './view/pay/PayOrdersPanel'
import { PayPanel } from './view/pay/PayPanel'
import { SubscribeItem } from './view/pay/SubscribeItem'
import { Register_date } from './view/register/Register_date'
import { Register_end } from './view/register/Register_end'
import { Register_home } from './view/register/Register_home'
import { Register_name } from './view/register/Register_name'
import { Register_sex } from './view/register/Register_sex'
import { ReviewCourse } from './view/review/courseReview/ReviewCourse'
import { WrongBookCourses } from './view/review/wrongBook/WrongBookCourses'
import { WrongBookDetail } from './view/review/wrongBook/WrongBookDetail'
import { WrongBookHome } from './view/review/wrongBook/WrongBookHome'
import { WrongBookReview } from './view/review/wrongBook/WrongBookReview'
import { ScholarshipAlert, ScholarshipDetail, ScholarshipRecord, ScholarshipRole } from './view/scholarship/pages'
import { Sign } from './view/sign/Sign'
import { SignMapRewardItem } from './view/sign/SignMapRewardItem'
import { SignReward } from './view/sign/SignReward'
import { SignRewardItem } from './view/sign/SignRewardItem'
import { SpecialEvaluationReport } from './view/specialEvaluationReport/SpecialEvaluationReport'

/** Classes by the names that layouts use for them. */
const runtimes: Record<string, Class> = {
  'view/activity/ActivityHome': ActivityHome,
  'components/Quibo_ScaleButton': Quibo_ScaleButton,
  'components/Ani_breath': Ani_breath,
  'view/activity/ActivityReward': ActivityReward,
  'view/activity/ActivityRules': ActivityRules,
  'view/activity/SuperReward': SuperReward,
  'view/cards/CardCourse': CardCourse,
  'view/cards/CardCourseSection': CardCourseSection,
  'view/cards/CardEmpty': CardEmpty,
  'view/cards/CardThinking': CardThinking,
  'view/classmateMeeting/homePanel/ClassmateMeetingHomePanel': ClassmateMeetingHomePanel,
  'view/classmateMeeting/RankingList': RankingList,
  'view/classmateMeeting/homePanel/ClassmateMeetingWelcomePage': ClassmateMeetingWelcomePage,
  'view/classmateMeeting/parkourGame/GameActionPanel': GameActionPanel,
  'view/classmateMeeting/parkourGame/GameLevelPanel': GameLevelPanel,
  'view/classmateMeeting/parkourGame/GameResultPanel': GameResultPanel,
  'view/classmateMeeting/parkourGame/Emblem': Emblem,
  'view/classmateMeeting/parkourGame/GameResultRole': GameResultRole,
  'view/classmateMeeting/parkourGame/ParkourGame': ParkourGame,
  'view/classmateMeeting/parkourGame/SubjectPanel': SubjectPanel,
  'view/classmateMeeting/parkourGame/ParkourGameLoadingItem': ParkourGameLoadingItem,
  'view/classmateMeeting/parkourGame/ParkourGameLoadingPanel': ParkourGameLoadingPanel,
  'view/classmateMeeting/parkourGame/ParkourGameMatchPanel': ParkourGameMatchPanel,
  'view/classmateMeeting/parkourGame/ParkourGameMatchRoleItem': ParkourGameMatchRoleItem,
  'view/classmateMeeting/parkourGame/ParkourRole': ParkourRole,
  'view/classmateMeeting/StudentItem': StudentItem,
  'view/common/AddressForm': AddressForm,
  'view/common/AlertView': AlertView,
  'view/common/BackGround': BackGround,
  'view/common/Cross': Cross,
  'view/common/Loading': Loading,
  'view/common/MustReadBeforeBuyPanel': MustReadBeforeBuyPanel,
  'view/common/UserAgreement_view': UserAgreement_view,
  'view/common/ParentAuth': ParentAuth,
  'view/common/ProgressView': ProgressView,
  'view/common/Resend': Resend,
  'view/common/ShareView': ShareView,
  'view/common/Tips': Tips,
  'view/common/Toast': Toast,
  'view/common/UnlockAlertView': UnlockAlertView,
  'view/course/Brave_Chanllenge': Brave_Chanllenge,
  'view/course/Course': Course,
  'view/course/Flip_Platform': Flip_Platform,
  'view/course/Study_Report': Study_Report,
  'view/courseList/CourseList': CourseList,
  'view/courseList/CourseStepBox': CourseStepBox,
  'view/expand/ExpandHome': ExpandHome,
  'view/expand/pictureBook/PictureBookAchievement': PictureBookAchievement,
  'view/expand/pictureBook/PictureBookAchievementDetail': PictureBookAchievementDetail,
  'view/expand/pictureBook/PictureBookDesc': PictureBookDesc,
  'view/expand/pictureBook/PictureBookFinish': PictureBookFinish,
  'view/expand/pictureBook/PictureBookHome': PictureBookHome,
  'view/expand/pictureBook/PictureBookPage': PictureBookPage,
  'view/expand/pictureBook/PictureBookPlay': PictureBookPlay,
  'view/expand/sleepStory/SleepStoryHome': SleepStoryHome,
  'view/expand/sleepStory/SleepStoryPage': SleepStoryPage,
  'components/mySlider': mySlider,
  'view/expand/sleepStory/SleepStoryShare': SleepStoryShare,
  'view/homepage/HomePage': HomePage,
  'view/launch/Launch': Launch,
  'view/login/Login': Login,
  'view/login/Login_BindPhone': Login_BindPhone,
  'view/login/Login_phoneNumber': Login_phoneNumber,
  'view/login/StartPage': StartPage,
  'view/mall/MallAddressPanel': MallAddressPanel,
  'view/mall/AddressListItem': AddressListItem,
  'view/mall/MallHome': MallHome,
  'components/SoundButton': SoundButton,
  'view/pay/SubscribeItem': SubscribeItem,
  'view/mall/MallItem': MallItem,
  'view/pay/PayHome': PayHome,
  'view/me/mySettings/MySettingWifi': MySettingWifi,
  'view/me/mySettings/MySettingEyeProtect': MySettingEyeProtect,
  'components/LengthLimitedText': LengthLimitedText,
  'view/mall/ProductDetails': ProductDetails,
  'view/mall/ProductSpecs': ProductSpecs,
  'view/mall/ShopConfirmOrder': ShopConfirmOrder,
  'view/mall/ShopOrderDetails': ShopOrderDetails,
  'view/marketing/MarketingView': MarketingView,
  'view/me/meHome/Me': Me,
  'view/me/meHome/MeHomeStepBox': MeHomeStepBox,
  'view/me/meHome/MeHomeModifyFace': MeHomeModifyFace,
  'view/me/meHome/MeHomeNoticeView': MeHomeNoticeView,
  'view/me/myInfo/MyInfoHome': MyInfoHome,
  'view/me/RadioBoxScript': RadioBoxScript,
  'view/me/mySettings/CacheClearNoticeView': CacheClearNoticeView,
  'view/me/mySettings/EyeProtectView': EyeProtectView,
  'view/me/mySettings/MySettingsHome': MySettingsHome,
  'view/me/mySettings/MySettingClearCache': MySettingClearCache,
  'view/me/mySettings/MySettingAboutUs': MySettingAboutUs,
  'view/me/myShopping/MyShoppingHome': MyShoppingHome,
  'view/me/myShopping/OrderDetails': OrderDetails,
  'view/openingShow/OpeningShow': OpeningShow,
  'view/pay/PayBindPhone': PayBindPhone,
  'view/pay/PayOrdersPanel': PayOrdersPanel,
  'view/pay/PayPanel': PayPanel,
  'view/register/Register_date': Register_date,
  'view/register/Register_end': Register_end,
  'view/register/Register_home': Register_home,
  'view/register/Register_name': Register_name,
  'view/register/Register_sex': Register_sex,
  'view/review/courseReview/ReviewCourse': ReviewCourse,
  'view/review/wrongBook/WrongBookCourses': WrongBookCourses,
  'view/review/wrongBook/WrongBookDetail': WrongBookDetail,
  'view/review/wrongBook/WrongBookHome': WrongBookHome,
  'view/review/wrongBook/WrongBookReview': WrongBookReview,
  'view/scholarship/ScholarshipAlert': ScholarshipAlert,
  'view/scholarship/ScholarshipDetail': ScholarshipDetail,
  'view/scholarship/ScholarshipRecord': ScholarshipRecord,
  'view/scholarship/ScholarshipRole': ScholarshipRole,
  'view/sign/Sign': Sign,
  'view/sign/SignMapRewardItem': SignMapRewardItem,
  'view/sign/SignReward': SignReward,
  'view/sign/SignRewardItem': SignRewardItem,
  'view/specialEvaluationReport/SpecialEvaluationReport': SpecialEvaluationReport,
}

/** Classes that replace the engine's own elements in every layout, and one that layouts know by a short name. */
const elements: Record<string, Class> = {
  Text: CWonderText,
  Image: CWonderImage,
  Photo: CWonderPhoto,
  Label: CWonderLabel,
  Box: CWonderBox,
  QuiboSoundManager,
}

/** Layouts find components by path, the engine adapter finds pages by name. */
export function registerClasses(): void {
  // A new page or component needs an entry in the table, as importing its class registers nothing
  // here. When a source file moves, only its import changes: the key has to stay as the layouts
  // write it. The pet's classes are not in this table; the registrations test calls `registerCls`
  // of SpiritBaby next to this function to get them. Running the loop again would only register
  // the same pairs once more.
  for (const [path, cls] of Object.entries(runtimes)) {
    // The whole path is the name here, because a layout gives it as the `runtime` of an element. A
    // key with a typing error goes unnoticed at this point and shows only when a layout asks for
    // the class; the registrations test looks for such names in every page's layout.
    classes.register(path, cls)
    // Keeps what follows the last slash: in 'view/mall/MallHome' that slash has index 9, so the
    // name starts at 10 and is 'MallHome'. This must equal the `page` of the entry in the page
    // table. The folder is lost, so two paths with the same ending would claim one name, and
    // endings have to be unique across the whole table. The name is cut from the key and not read
    // from the class, so a build that shortens class names doesn't change it. Components and list
    // items land among the pages too, as the loop doesn't tell them apart.
    pages.register(path.slice(path.lastIndexOf('/') + 1), cls)
  }
  // These go into the class registry alone, since none of them is opened as a page. Their keys are
  // the bare words a layout uses as an element's type, so one entry reaches each element of that
  // type in layouts built from now on. The keys have no slash while every path above has one, so
  // the two tables can't overwrite each other and the order of the loops doesn't matter.
  for (const [name, cls] of Object.entries(elements)) classes.register(name, cls)
}
