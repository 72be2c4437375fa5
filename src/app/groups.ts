import type { ComponentType } from 'react';
import { SplashScreen } from '@/screens/start/SplashScreen';
import { lazily } from '@/utils/lazily';
import type { GroupKey, SceneKey, SceneProps } from '@/utils/navigation';

type Group = { [Key in SceneKey]?: ComponentType<SceneProps<Key>> };

/** Loads a screen when it is first opened, with the root that its gestures need. Login and home open sooner without. */
const screen = <Name extends string, Props extends object>(
  load: () => Promise<{ [Key in Name]: ComponentType<Props> }>,
  name: Name,
) =>
  lazily(async () => {
    const [screens, { inGestureRoot }] = await Promise.all([load(), import('./inGestureRoot')]);
    return { screen: inGestureRoot(screens[name]) };
  }, 'screen');

const fAQAccordionScreen = screen(() => import('@/screens/content/FaqAccordionScreen'), 'FaqAccordionScreen');
const photoViewerScreen = screen(() => import('@/screens/content/PhotoViewerScreen'), 'PhotoViewerScreen');
const achievementPreviewScreen = screen(
  () => import('@/screens/people/collection/AchievementPreviewScreen'),
  'AchievementPreviewScreen',
);

const examListScreen = screen(() => import('@/screens/exam/list/ExamListScreen'), 'ExamListScreen');
const newMusicPieceScreen = screen(() => import('@/screens/exam/enrol/NewMusicPieceScreen'), 'NewMusicPieceScreen');
const newPieceEvaluationScreen = screen(
  () => import('@/screens/exam/enrol/NewPieceEvaluationScreen'),
  'NewPieceEvaluationScreen',
);
const editExamScreen = screen(() => import('@/screens/exam/edit/EditExamScreen'), 'EditExamScreen');
const pieceEvaluationListScreen = screen(
  () => import('@/screens/exam/list/PieceEvaluationListScreen'),
  'PieceEvaluationListScreen',
);
const editPieceEvaluationScreen = screen(
  () => import('@/screens/exam/edit/EditPieceEvaluationScreen'),
  'EditPieceEvaluationScreen',
);

const completedExamScreen = screen(() => import('@/screens/exam/result/CompletedExamScreen'), 'CompletedExamScreen');
const completedPieceEvaluationScreen = screen(
  () => import('@/screens/exam/result/CompletedPieceEvaluationScreen'),
  'CompletedPieceEvaluationScreen',
);
const appealExamScreen = screen(() => import('@/screens/exam/result/AppealExamScreen'), 'AppealExamScreen');
// Nothing opens it yet: it orders without a price or a payment, to an address that nobody was asked for.
const purchaseCertificateScreen = screen(
  () => import('@/screens/exam/result/PurchaseCertificateScreen'),
  'PurchaseCertificateScreen',
);
const paymentHistoryScreen = screen(() => import('@/screens/wallet/PaymentHistoryScreen'), 'PaymentHistoryScreen');

const chatListScreen = screen(() => import('@/screens/chat/ChatListScreen'), 'ChatListScreen');
const chatScreen = screen(() => import('@/screens/chat/ChatScreen'), 'ChatScreen');

const liveLessonRoomScreen = screen(() => import('@/screens/room/LiveLessonRoomScreen'), 'LiveLessonRoomScreen');
const meetRoomScreen = screen(() => import('@/screens/room/MeetRoomScreen'), 'MeetRoomScreen');

/** They also open over a call. */
const previews = {
  selectedPhotoPreviewScreen: screen(
    () => import('@/screens/room/SelectedPhotoPreviewScreen'),
    'SelectedPhotoPreviewScreen',
  ),
  selectedPDFPreviewScreen: screen(() => import('@/screens/room/SelectedPDFPreviewScreen'), 'SelectedPDFPreviewScreen'),
} satisfies Group;

const bothRoles = {
  landingScreen: lazily(() => import('@/screens/home/LandingScreen'), 'LandingScreen'),
  homeScreen: screen(() => import('@/screens/exam/home/ExamHomeScreen'), 'ExamHomeScreen'),
  newExamScreen: screen(() => import('@/screens/exam/enrol/NewExamScreen'), 'NewExamScreen'),
  musicPieceListScreen: screen(() => import('@/screens/exam/enrol/MusicPieceListScreen'), 'MusicPieceListScreen'),
  videoGalleryScreen: screen(() => import('@/screens/exam/record/VideoGalleryScreen'), 'VideoGalleryScreen'),
  videoRecorderScreen: screen(() => import('@/screens/exam/record/VideoRecorderScreen'), 'VideoRecorderScreen'),
  videoPlayerScreen: screen(() => import('@/screens/content/VideoPlayerScreen'), 'VideoPlayerScreen'),
  photoViewerScreen,
  tnCScreen: screen(() => import('@/screens/exam/edit/TnCScreen'), 'TnCScreen'),
  browseMusicLibraryScreen: screen(
    () => import('@/screens/exam/music/BrowseMusicLibraryScreen'),
    'BrowseMusicLibraryScreen',
  ),
  musicLibraryDetailsScreen: screen(
    () => import('@/screens/exam/music/MusicLibraryDetailsScreen'),
    'MusicLibraryDetailsScreen',
  ),
  teacherProfileScreen: screen(() => import('@/screens/account/ProfileScreen'), 'ProfileScreen'),
  inAppBrowserScreen: screen(() => import('@/screens/content/InAppBrowserScreen'), 'InAppBrowserScreen'),
  pieceEvaluationTnCScreen: screen(() => import('@/screens/exam/edit/TnCScreen'), 'PieceEvaluationTnCScreen'),
  eventDetailScreen: screen(() => import('@/screens/event/EventDetailScreen'), 'EventDetailScreen'),
  paymentDetailScreen: screen(() => import('@/screens/wallet/PaymentDetailScreen'), 'PaymentDetailScreen'),
  watchVideoScreen: screen(() => import('@/screens/content/WatchVideoScreen'), 'WatchVideoScreen'),
  newEventEnrolmentScreen: screen(() => import('@/screens/event/NewEventEnrolmentScreen'), 'NewEventEnrolmentScreen'),
  editEventEnrolmentScreen: screen(
    () => import('@/screens/event/EditEventEnrolmentScreen'),
    'EditEventEnrolmentScreen',
  ),
  eventEnrolmentListScreen: screen(
    () => import('@/screens/event/EventEnrolmentListScreen'),
    'EventEnrolmentListScreen',
  ),
  qrCodeScannerScreen: screen(() => import('@/screens/people/code/QrCodeScannerScreen'), 'QrCodeScannerScreen'),
  addAffiliateCodeScreen: screen(() => import('@/screens/referral/AddAffiliateCodeScreen'), 'AddAffiliateCodeScreen'),
  searchVideoScreen: screen(() => import('@/screens/content/SearchVideoScreen'), 'SearchVideoScreen'),
  eventSecondaryLinksScreen: screen(
    () => import('@/screens/event/EventSecondaryLinksScreen'),
    'EventSecondaryLinksScreen',
  ),
  uploadCertificateScreen: screen(
    () => import('@/screens/people/collection/UploadCertificateScreen'),
    'UploadCertificateScreen',
  ),
  uploadVideoScreen: screen(() => import('@/screens/people/collection/UploadVideoScreen'), 'UploadVideoScreen'),
  myCertificateScreen: screen(() => import('@/screens/people/collection/MyCertificateScreen'), 'MyCertificateScreen'),
  userLumarisProfileScreen: screen(
    () => import('@/screens/people/collection/UserLumarisProfileScreen'),
    'UserLumarisProfileScreen',
  ),
  userLevelInfoListScreen: screen(
    () => import('@/screens/people/level/UserLevelInfoListScreen'),
    'UserLevelInfoListScreen',
  ),
  eventDetailSwiperScreen: screen(() => import('@/screens/event/EventDetailSwiperScreen'), 'EventDetailSwiperScreen'),
  watchVideoByDeepLinkScreen: screen(
    () => import('@/screens/content/WatchVideoByDeepLinkScreen'),
    'WatchVideoByDeepLinkScreen',
  ),
  editEmailScreen: screen(() => import('@/screens/account/EditEmailScreen'), 'EditEmailScreen'),
  examinationListScreen: screen(() => import('@/screens/exam/boards/ExamBoardsScreen'), 'ExaminationListScreen'),
  subjectDetailPreviewScreen: screen(
    () => import('@/screens/people/own/SubjectDetailPreviewScreen'),
    'SubjectDetailPreviewScreen',
  ),
  editDescriptionScreen: screen(() => import('@/screens/people/own/EditDescriptionScreen'), 'EditDescriptionScreen'),
  editAnswerScreen: screen(() => import('@/screens/people/own/EditAnswerScreen'), 'EditAnswerScreen'),
  manageMyLessonScreen: screen(() => import('@/screens/home/ManageLessonsScreen'), 'ManageLessonsScreen'),
  manageMyClassScreen: screen(() => import('@/screens/home/ManageLessonsScreen'), 'ManageLessonsScreen'),
  wizardResultScreen: screen(() => import('@/screens/people/search/WizardResultScreen'), 'WizardResultScreen'),
  profilePreviewScreen: screen(() => import('@/screens/people/preview/ProfilePreviewScreen'), 'ProfilePreviewScreen'),
  walletSummaryScreen: screen(() => import('@/screens/wallet/WalletSummaryScreen'), 'WalletSummaryScreen'),
  topUpFundScreen: screen(() => import('@/screens/wallet/TopUpFundScreen'), 'TopUpFundScreen'),
  fundTransactionListScreen: screen(
    () => import('@/screens/wallet/FundTransactionListScreen'),
    'FundTransactionListScreen',
  ),
  topUpPaymentMethodScreen: screen(
    () => import('@/screens/wallet/TopUpPaymentMethodScreen'),
    'TopUpPaymentMethodScreen',
  ),
  notificationListScreen: screen(
    () => import('@/screens/notification/NotificationListScreen'),
    'NotificationListScreen',
  ),
  lessonDashboardScreen: screen(() => import('@/screens/lesson/list/LessonDashboardScreen'), 'LessonDashboardScreen'),
  myCalendarScreen: screen(() => import('@/screens/lesson/list/MyCalendarScreen'), 'MyCalendarScreen'),
  browseLessonListScreen: screen(
    () => import('@/screens/lesson/booking/BrowseLessonListScreen'),
    'BrowseLessonListScreen',
  ),
  calendarSlotPickerScreen: screen(
    () => import('@/screens/lesson/booking/CalendarSlotPickerScreen'),
    'CalendarSlotPickerScreen',
  ),
  lessonPaymentScreen: screen(() => import('@/screens/lesson/booking/LessonPaymentScreen'), 'LessonPaymentScreen'),
  editExperienceScreen: screen(() => import('@/screens/people/own/EditExperienceScreen'), 'EditExperienceScreen'),
  writeReviewScreen: screen(() => import('@/screens/lesson/review/WriteReviewScreen'), 'WriteReviewScreen'),
  viewReviewScreen: screen(() => import('@/screens/people/opinions/ViewReviewScreen'), 'ViewReviewScreen'),
  schoolTeacherListScreen: screen(
    () => import('@/screens/school/members/SchoolTeacherListScreen'),
    'SchoolTeacherListScreen',
  ),
  schoolStudentListScreen: screen(
    () => import('@/screens/school/members/SchoolStudentListScreen'),
    'SchoolStudentListScreen',
  ),
  schoolProfilePreviewScreen: screen(
    () => import('@/screens/school/profile/SchoolProfilePreviewScreen'),
    'SchoolProfilePreviewScreen',
  ),
  appIntroSliderScreen: screen(() => import('@/screens/start/AppIntroSliderScreen'), 'AppIntroSliderScreen'),
  annotationDocumentScreen: screen(() => import('@/screens/room/AnnotationDocumentScreen'), 'AnnotationDocumentScreen'),
  annotationUploadPhotoScreen: screen(
    () => import('@/screens/room/AnnotationUploadPhotoScreen'),
    'AnnotationUploadPhotoScreen',
  ),
  viewAchievementScreen: screen(
    () => import('@/screens/people/collection/ViewAchievementScreen'),
    'ViewAchievementScreen',
  ),
  otherAchievementScreen: screen(
    () => import('@/screens/people/collection/OtherAchievementScreen'),
    'OtherAchievementScreen',
  ),
  qrCodeScreen: screen(() => import('@/screens/people/code/QrCodeScreen'), 'QrCodeScreen'),
  settingScreen: screen(() => import('@/screens/settings/SettingScreen'), 'SettingScreen'),
  resourceScreen: screen(() => import('@/screens/content/ResourceScreen'), 'ResourceScreen'),
  musicLibraryScreen: screen(() => import('@/screens/exam/music/BrowseMusicLibraryScreen'), 'MusicLibraryScreen'),
  musicExaminationScreen: screen(() => import('@/screens/exam/boards/ExamBoardsScreen'), 'MusicExaminationScreen'),
  connectScreen: screen(() => import('@/screens/people/search/ConnectScreen'), 'ConnectScreen'),
  referralQRCodeScreen: screen(() => import('@/screens/people/code/ReferralQrCodeScreen'), 'ReferralQrCodeScreen'),
  fundTransactionDetailScreen: screen(
    () => import('@/screens/wallet/FundTransactionDetailScreen'),
    'FundTransactionDetailScreen',
  ),
  liveLessonRoomScreen,
  meetRoomScreen,
  fAQListScreen: screen(() => import('@/screens/content/FaqListScreen'), 'FaqListScreen'),
  changePasswordScreen: screen(() => import('@/screens/settings/ChangePasswordScreen'), 'ChangePasswordScreen'),
  achievementPreviewScreen,
  achievementScreen: screen(() => import('@/screens/people/collection/AchievementScreen'), 'AchievementScreen'),
  writeEndorsementReviewScreen: screen(
    () => import('@/screens/people/opinions/WriteEndorsementReviewScreen'),
    'WriteEndorsementReviewScreen',
  ),
  endorsementScreen: screen(() => import('@/screens/people/opinions/EndorsementScreen'), 'EndorsementScreen'),
  subjectRequestScreen: screen(() => import('@/screens/people/search/SubjectRequestScreen'), 'SubjectRequestScreen'),
  articleScreen: screen(() => import('@/screens/content/ArticleScreen'), 'ArticleScreen'),
  openedReviewScreen: screen(() => import('@/screens/people/opinions/OpenedReviewScreen'), 'OpenedReviewScreen'),
  sectionListScreen: screen(() => import('@/screens/content/SectionListScreen'), 'SectionListScreen'),
  lessonNotificationListScreen: screen(
    () => import('@/screens/notification/LessonNotificationListScreen'),
    'LessonNotificationListScreen',
  ),
  chatListScreen,
  chatScreen,
  acknowledgementScreen: screen(() => import('@/screens/content/AcknowledgementScreen'), 'AcknowledgementScreen'),
  bookingSlotChangeRequestListScreen: screen(
    () => import('@/screens/lesson/change/BookingSlotChangeRequestListScreen'),
    'BookingSlotChangeRequestListScreen',
  ),
  paymentMethodSummaryScreen: screen(
    () => import('@/screens/wallet/PaymentMethodSummaryScreen'),
    'PaymentMethodSummaryScreen',
  ),
  fAQAccordionScreen,
  countryScreen: screen(() => import('@/screens/account/CountryScreen'), 'CountryScreen'),
  provinceScreen: screen(() => import('@/screens/account/ProvinceScreen'), 'ProvinceScreen'),
  cityScreen: screen(() => import('@/screens/account/CityScreen'), 'CityScreen'),
  fundWithdrawScreen: screen(() => import('@/screens/wallet/FundWithdrawScreen'), 'FundWithdrawScreen'),
  fundWithdrawPaymentMethodListScreen: screen(
    () => import('@/screens/wallet/FundWithdrawPaymentMethodListScreen'),
    'FundWithdrawPaymentMethodListScreen',
  ),
  fundWithdrawAddPaymentMethodScreen: screen(
    () => import('@/screens/wallet/FundWithdrawAddPaymentMethodScreen'),
    'FundWithdrawAddPaymentMethodScreen',
  ),
  chooseWithdrawalPaymentMethodScreen: screen(
    () => import('@/screens/wallet/ChooseWithdrawalPaymentMethodScreen'),
    'ChooseWithdrawalPaymentMethodScreen',
  ),
  fundWithdrawalListScreen: screen(
    () => import('@/screens/wallet/FundWithdrawalListScreen'),
    'FundWithdrawalListScreen',
  ),
  withdrawalSummaryScreen: screen(() => import('@/screens/wallet/WithdrawalSummaryScreen'), 'WithdrawalSummaryScreen'),
  schoolFeeCategoryListScreen: screen(
    () => import('@/screens/school/fees/SchoolFeeCategoryListScreen'),
    'SchoolFeeCategoryListScreen',
  ),
  schoolFeeCategoryCreateScreen: screen(
    () => import('@/screens/school/fees/SchoolFeeCategoryCreateScreen'),
    'SchoolFeeCategoryCreateScreen',
  ),
  schoolFeeCategoryEditScreen: screen(
    () => import('@/screens/school/fees/SchoolFeeCategoryEditScreen'),
    'SchoolFeeCategoryEditScreen',
  ),
  schoolTeacherPickerListScreen: screen(
    () => import('@/screens/school/fees/SchoolTeacherPickerListScreen'),
    'SchoolTeacherPickerListScreen',
  ),
  referralIntroScreen: screen(() => import('@/screens/referral/ReferralIntroScreen'), 'ReferralIntroScreen'),
  ...previews,
  editSubjectCriteriaScreen: screen(
    () => import('@/screens/people/search/EditSubjectCriteriaScreen'),
    'EditSubjectCriteriaScreen',
  ),
  editLanguageCriteriaScreen: screen(
    () => import('@/screens/people/search/EditLanguageCriteriaScreen'),
    'EditLanguageCriteriaScreen',
  ),
  editRegionCriteriaScreen: screen(
    () => import('@/screens/people/search/EditRegionCriteriaScreen'),
    'EditRegionCriteriaScreen',
  ),
  datingScreen: screen(() => import('@/screens/people/search/DatingScreen'), 'DatingScreen'),
  webAccessScreen: screen(() => import('@/screens/content/WebAccessScreen'), 'WebAccessScreen'),
  giftTransactionDetailScreen: screen(
    () => import('@/screens/wallet/GiftTransactionDetailScreen'),
    'GiftTransactionDetailScreen',
  ),
  jitsiAudioSettingScreen: screen(() => import('@/screens/room/JitsiAudioSettingScreen'), 'JitsiAudioSettingScreen'),
  myReferralCodeScreen: screen(() => import('@/screens/referral/MyReferralCodeScreen'), 'MyReferralCodeScreen'),
  scheduledMeetDetailScreen: screen(
    () => import('@/screens/lesson/details/ScheduledMeetDetailScreen'),
    'ScheduledMeetDetailScreen',
  ),
  meetReviewListScreen: screen(() => import('@/screens/lesson/review/MeetReviewListScreen'), 'MeetReviewListScreen'),
  writeMeetReviewScreen: screen(() => import('@/screens/lesson/review/WriteMeetReviewScreen'), 'WriteMeetReviewScreen'),
  hallOfFameScreen: screen(() => import('@/screens/content/HallOfFameScreen'), 'HallOfFameScreen'),
  testimonialScreen: screen(() => import('@/screens/content/TestimonialScreen'), 'TestimonialScreen'),
  aboutLumarisScreen: screen(() => import('@/screens/content/AboutLumarisScreen'), 'AboutLumarisScreen'),
  meetChangeRequestListScreen: screen(
    () => import('@/screens/lesson/change/MeetChangeRequestListScreen'),
    'MeetChangeRequestListScreen',
  ),
} satisfies Group;

const staff = {
  landingScreen: screen(() => import('@/screens/staff/StaffLandingScreen'), 'StaffLandingScreen'),
  notificationListScreen: screen(
    () => import('@/screens/notification/NotificationListScreen'),
    'NotificationListScreen',
  ),
  loginAsScreen: screen(() => import('@/screens/staff/LoginAsScreen'), 'LoginAsScreen'),
  chatListScreen,
  chatScreen,
  fAQAccordionScreen,
  profilePreviewScreen: screen(() => import('@/screens/people/preview/ProfilePreviewScreen'), 'ProfilePreviewScreen'),
  photoViewerScreen,
  viewReviewScreen: screen(() => import('@/screens/people/opinions/ViewReviewScreen'), 'ViewReviewScreen'),
  achievementPreviewScreen,
} satisfies Group;

/** The nine groups of scenes. */
export const groups = {
  splash: {
    splashScreen: SplashScreen,
  },
  preLoggedIn: {
    loginScreen: lazily(() => import('@/screens/account/LoginScreen'), 'LoginScreen'),
    registerRoleChoiceScreen: screen(
      () => import('@/screens/account/RegisterRoleChoiceScreen'),
      'RegisterRoleChoiceScreen',
    ),
    candidateRegisterScreen: screen(() => import('@/screens/account/RegisterScreen'), 'CandidateRegisterScreen'),
    teacherRegisterScreen: screen(() => import('@/screens/account/RegisterScreen'), 'TeacherRegisterScreen'),
    photoViewerScreen,
    resetPasswordScreen: screen(() => import('@/screens/account/ResetPasswordScreen'), 'ResetPasswordScreen'),
    socialMediaEmailScreen: screen(() => import('@/screens/account/SocialMediaEmailScreen'), 'SocialMediaEmailScreen'),
    socialMediaEmailScreenWX: screen(
      () => import('@/screens/account/SocialMediaEmailScreenWX'),
      'SocialMediaEmailScreenWX',
    ),
    socialMediaPasswordScreen: screen(
      () => import('@/screens/account/SocialMediaPasswordScreen'),
      'SocialMediaPasswordScreen',
    ),
    quickRegisterScreen: screen(() => import('@/screens/account/QuickRegisterScreen'), 'QuickRegisterScreen'),
    qrCodeScannerScreen: screen(() => import('@/screens/people/code/QrCodeScannerScreen'), 'QrCodeScannerScreen'),
    addAffiliateCodeScreen: screen(() => import('@/screens/referral/AddAffiliateCodeScreen'), 'AddAffiliateCodeScreen'),
    resetPasswordTokenScreen: screen(
      () => import('@/screens/account/ResetPasswordTokenScreen'),
      'ResetPasswordTokenScreen',
    ),
  },
  loggedInCandidate: {
    ...bothRoles,
    schoolIntroScreen: screen(() => import('@/screens/school/founding/SchoolIntroScreen'), 'StudentSchoolIntroScreen'),
    candidateProfileScreen: screen(() => import('@/screens/account/ProfileScreen'), 'ProfileScreen'),
    candidateNewMusicPieceScreen: newMusicPieceScreen,
    candidateNewPieceEvaluationScreen: newPieceEvaluationScreen,
    candidateExamListScreen: examListScreen,
    candidatePaymentHistoryListScreen: paymentHistoryScreen,
    candidateEditExamScreen: editExamScreen,
    candidateEditPieceEvaluationScreen: editPieceEvaluationScreen,
    candidateCompletedExamDetailScreen: completedExamScreen,
    candidateAppealExamDetailsScreen: appealExamScreen,
    candidatePurchaseCertificateScreen: purchaseCertificateScreen,
    accountUpgradeChooseRoleScreen: screen(
      () => import('@/screens/account/AccountUpgradeChooseRoleScreen'),
      'AccountUpgradeChooseRoleScreen',
    ),
    candidatePieceEvaluationListScreen: pieceEvaluationListScreen,
    candidateCompletedPieceEvaluationDetailScreen: completedPieceEvaluationScreen,
    bookLessonScreen: screen(() => import('@/screens/lesson/booking/BookLessonScreen'), 'BookLessonScreen'),
    studentLessonBookingListScreen: screen(() => import('@/screens/lesson/list/LessonListScreen'), 'LessonListScreen'),
    studentLessonBookingDetailScreen: screen(
      () => import('@/screens/lesson/details/StudentLessonBookingDetailScreen'),
      'StudentLessonBookingDetailScreen',
    ),
    myLessonTeacherListScreen: screen(
      () => import('@/screens/lesson/list/MyPeopleScreen'),
      'MyLessonTeacherListScreen',
    ),
    myClassScreen: screen(() => import('@/screens/lesson/list/MyLessonScreen'), 'MyLessonScreen'),
    studentWithdrawalSummaryScreen: screen(
      () => import('@/screens/wallet/StudentWithdrawalSummaryScreen'),
      'StudentWithdrawalSummaryScreen',
    ),
  },
  loggedInTeacher: {
    ...bothRoles,
    teacherNewMusicPieceScreen: newMusicPieceScreen,
    teacherNewPieceEvaluationScreen: newPieceEvaluationScreen,
    teacherExamListScreen: examListScreen,
    teacherPaymentHistoryListScreen: paymentHistoryScreen,
    teacherEditExamScreen: editExamScreen,
    teacherStudentListScreen: screen(
      () => import('@/screens/account/TeacherStudentListScreen'),
      'TeacherStudentListScreen',
    ),
    teacherCompletedExamDetailScreen: completedExamScreen,
    teacherAppealExamDetailsScreen: appealExamScreen,
    teacherPurchaseCertificateScreen: purchaseCertificateScreen,
    studentProfileEditScreen: screen(
      () => import('@/screens/account/StudentProfileEditScreen'),
      'StudentProfileEditScreen',
    ),
    teacherPieceEvaluationListScreen: pieceEvaluationListScreen,
    teacherCompletedPieceEvaluationDetailScreen: completedPieceEvaluationScreen,
    teacherEditPieceEvaluationScreen: editPieceEvaluationScreen,
    editSubjectScreen: screen(() => import('@/screens/people/own/EditSubjectScreen'), 'EditSubjectScreen'),
    editMultiSelectionScreen: screen(
      () => import('@/screens/people/own/EditMultiSelectionScreen'),
      'EditMultiSelectionScreen',
    ),
    createLessonScreen: screen(() => import('@/screens/lesson/form/CreateLessonScreen'), 'CreateLessonScreen'),
    teacherLessonBookingListScreen: screen(() => import('@/screens/lesson/list/LessonListScreen'), 'LessonListScreen'),
    teacherLessonBookingDetailScreen: screen(
      () => import('@/screens/lesson/details/TeacherLessonBookingDetailScreen'),
      'TeacherLessonBookingDetailScreen',
    ),
    teacherEditLessonListScreen: screen(
      () => import('@/screens/lesson/form/TeacherEditLessonListScreen'),
      'TeacherEditLessonListScreen',
    ),
    teacherEditLessonScreen: screen(
      () => import('@/screens/lesson/form/TeacherEditLessonScreen'),
      'TeacherEditLessonScreen',
    ),
    myLessonStudentListScreen: screen(
      () => import('@/screens/lesson/list/MyPeopleScreen'),
      'MyLessonStudentListScreen',
    ),
    schoolIntroScreen: screen(() => import('@/screens/school/founding/SchoolIntroScreen'), 'TeacherSchoolIntroScreen'),
    editSchoolProfileScreen: screen(
      () => import('@/screens/school/founding/EditSchoolProfileScreen'),
      'EditSchoolProfileScreen',
    ),
    createSchoolScreen: screen(() => import('@/screens/school/founding/CreateSchoolScreen'), 'CreateSchoolScreen'),
    schoolAdminProfileScreen: screen(
      () => import('@/screens/school/profile/SchoolAdminProfileScreen'),
      'SchoolAdminProfileScreen',
    ),
    managingSchoolListScreen: screen(
      () => import('@/screens/school/founding/ManagingSchoolListScreen'),
      'ManagingSchoolListScreen',
    ),
    schoolPendingMembershipListScreen: screen(
      () => import('@/screens/school/members/SchoolPendingMembershipListScreen'),
      'SchoolPendingMembershipListScreen',
    ),
    schoolBlacklistedMembershipListScreen: screen(
      () => import('@/screens/school/members/SchoolBlacklistedMembershipListScreen'),
      'SchoolBlacklistedMembershipListScreen',
    ),
    searchScreen: screen(() => import('@/screens/school/members/SearchScreen'), 'SearchScreen'),
    searchResultScreen: screen(() => import('@/screens/school/members/SearchResultScreen'), 'SearchResultScreen'),
    myLessonScreen: screen(() => import('@/screens/lesson/list/MyLessonScreen'), 'MyLessonScreen'),
    editFocusScreen: screen(() => import('@/screens/people/own/EditFocusScreen'), 'EditFocusScreen'),
    uploadIntroVideoScreen: screen(
      () => import('@/screens/people/own/UploadIntroVideoScreen'),
      'UploadIntroVideoScreen',
    ),
    searchStudentScreen: screen(() => import('@/screens/people/search/SearchStudentScreen'), 'SearchStudentScreen'),
    selectLessonTypeScreen: screen(
      () => import('@/screens/lesson/now/SelectLessonTypeScreen'),
      'SelectLessonTypeScreen',
    ),
    selectStudentScreen: screen(() => import('@/screens/lesson/now/SelectStudentScreen'), 'SelectStudentScreen'),
    editReferenceRateScreen: screen(
      () => import('@/screens/people/own/EditReferenceRateScreen'),
      'EditReferenceRateScreen',
    ),
    createMeetScheduleScreen: screen(
      () => import('@/screens/lesson/form/CreateMeetScheduleScreen'),
      'CreateMeetScheduleScreen',
    ),
    hostedMeetScheduleListScreen: screen(
      () => import('@/screens/lesson/form/HostedMeetScheduleListScreen'),
      'HostedMeetScheduleListScreen',
    ),
    editMeetScheduleScreen: screen(
      () => import('@/screens/lesson/form/EditMeetScheduleScreen'),
      'EditMeetScheduleScreen',
    ),
    immediateMeetScreen: screen(() => import('@/screens/lesson/now/ImmediateMeetScreen'), 'ImmediateMeetScreen'),
    addInviteeModal: screen(() => import('@/screens/lesson/now/AddInviteeModal'), 'AddInviteeModal'),
  },
  loggedInAdmin: staff,
  loggedInSupport: staff,
  ongoingLesson: { liveLessonRoomScreen, ...previews },
  ongoingMeet: { meetRoomScreen, ...previews },
  videoChat: {
    videoCallChatScreen: screen(() => import('@/screens/chat/VideoCallChatScreen'), 'VideoCallChatScreen'),
    ...previews,
  },
} satisfies Record<GroupKey, Group>;

type Placed = { [Name in GroupKey]: keyof (typeof groups)[Name] }[GroupKey];

/** Does not compile while a scene stands in no group; the error names it. */
export const scenesWithoutGroup: Record<Exclude<SceneKey, Placed>, never> = {};
