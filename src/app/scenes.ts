import type { ComponentProps } from 'react';
import type { WebPageProps } from '@/utils/platform/webPageTypes';
import type { PickedFile } from '@/utils/platform/pickTypes';
import type { SceneKey } from '@/utils/navigation';
import type { ListedArticle } from '@/api/article';
import type { ChatUser } from '@/api/chat';
import type { EventResource } from '@/api/event';
import type { Exam } from '@/api/exam';
import type { CriterionOption, CriterionSubject } from '@/api/findTeacher';
import type { PaymentMethodDetail } from '@/api/fund';
import type { ChosenSlot, LessonRequest, MyStudent } from '@/api/lesson';
import type { MeetQualityReview, MeetReview } from '@/api/meet';
import type { CallRoom } from '@/api/lessonSession';
import type { LibraryPiece } from '@/api/musicLibrary';
import type { FeeCategoryTeacher, SchoolProfile } from '@/api/organisation';
import type { Page } from '@/api/page';
import type { Payment } from '@/api/payment';
import type { PieceEvaluation } from '@/api/pieceEvaluation';
import type { Endorsement, OtherProfile, ProfileKeys, Review } from '@/api/profile';
import type { ReferralLinks } from '@/api/referral';
import type { Faq, Instrument } from '@/api/startUp';
import type { AnswerOption, ProfileOption, TeachingSubject, UserLocation } from '@/api/user';
import type { LinkGroups } from '@/components/list/LinkGroups';
import type { Result, Task } from '@/actions/results';
import type { PaymentGateway } from '@/components/wallet/PaymentMethodPicker';
import type { ANY } from '@/constants/values';

/** All parameters may be left out. */
type Optional<Params> = Partial<Params> | undefined;

type OwnProfile = Optional<{
  /** What the profile is needed for. */
  message: string;
  /** What the person was about to do follows once the profile is complete. */
  goOn: () => void;
}>;

/** The person on the card that a QR code is shown with. */
type BasicInfo = {
  avatarUrl?: string | null;
  userName: string;
  level?: number;
  city?: string | null;
  state?: string | null;
  country?: string | null;
  qualification?: string | null;
  averageRating?: number;
  /** Of a school. */
  activeTeacherCount?: number;
  activeStudentCount?: number;
};

/** What lists show of a person. */
type KnownPerson = Partial<Pick<OtherProfile['user'], 'firstName' | 'lastName' | 'avatarUrl' | 'level'>> & {
  /** 1 once the platform has approved the profile. */
  profileStatusId?: number;
  averageRating?: number | string;
  languages?: readonly string[];
};

/** What a teacher offers because a student has asked for it, or from somebody's profile. */
type NewLesson = Optional<{ lessonRequest: LessonRequest; fromUser: { ID: number }; forUserId: number }>;

type BookingDetail = { id: number; bookingSlotChangeRequestId?: number | null };

/** Where the chosen place goes, and which scene asked for it. */
type PlaceRequest = { popToKey: SceneKey; onLocationSelect: (location: UserLocation) => void };

/** Every scene of the app, with what it is opened with. */
type Scenes = {
  splashScreen: undefined;

  loginScreen: undefined;
  registerRoleChoiceScreen: undefined;
  candidateRegisterScreen: undefined;
  teacherRegisterScreen: undefined;
  quickRegisterScreen: undefined;
  resetPasswordScreen: undefined;
  resetPasswordTokenScreen: { token: string };
  socialMediaEmailScreen: Optional<{ socialMediaPlatform: string }>;
  socialMediaEmailScreenWX: { wxToken: string; defaultEmail?: string };
  socialMediaPasswordScreen: { email: string; socialMediaPlatform?: string };

  landingScreen: Optional<{ isNewLaunch: boolean }>;
  homeScreen: undefined;
  manageMyLessonScreen: Optional<{ basic: boolean }>;
  manageMyClassScreen: Optional<{ basic: boolean }>;
  settingScreen: undefined;
  resourceScreen: undefined;
  connectScreen: undefined;
  musicLibraryScreen: undefined;
  musicExaminationScreen: undefined;
  appIntroSliderScreen: Optional<{ hideSkip: boolean }>;
  loginAsScreen: undefined;

  accountUpgradeChooseRoleScreen: OwnProfile;
  candidateProfileScreen: OwnProfile;
  teacherProfileScreen: OwnProfile;
  studentProfileEditScreen: { studentId: number } & OwnProfile;
  teacherStudentListScreen: undefined;
  editEmailScreen: undefined;
  changePasswordScreen: undefined;
  countryScreen: PlaceRequest & { selectedLocation?: UserLocation; isCountryOnly?: boolean };
  provinceScreen: PlaceRequest & { countryId: string };
  cityScreen: PlaceRequest & { countryId: string; provinceId: string };

  newExamScreen: undefined;
  candidateExamListScreen: Optional<{ showPageIndex: number }>;
  teacherExamListScreen: Optional<{ showPageIndex: number }>;
  candidateEditExamScreen: { examId: number };
  teacherEditExamScreen: { examId: number };
  candidateCompletedExamDetailScreen: { examItem: Exam };
  teacherCompletedExamDetailScreen: { examItem: Exam };
  candidateAppealExamDetailsScreen: { examId: number };
  teacherAppealExamDetailsScreen: { examId: number };
  candidatePurchaseCertificateScreen: { examId: number };
  teacherPurchaseCertificateScreen: { examId: number };
  tnCScreen: undefined;
  examinationListScreen: undefined;

  candidateNewPieceEvaluationScreen: undefined;
  teacherNewPieceEvaluationScreen: undefined;
  candidatePieceEvaluationListScreen: undefined;
  teacherPieceEvaluationListScreen: undefined;
  candidateEditPieceEvaluationScreen: { pieceEvaluationId: number };
  teacherEditPieceEvaluationScreen: { pieceEvaluationId: number };
  candidateCompletedPieceEvaluationDetailScreen: { pieceEvaluationItem: PieceEvaluation };
  teacherCompletedPieceEvaluationDetailScreen: { pieceEvaluationItem: PieceEvaluation };
  pieceEvaluationTnCScreen: undefined;

  musicPieceListScreen: undefined;
  candidateNewMusicPieceScreen: undefined;
  teacherNewMusicPieceScreen: undefined;
  browseMusicLibraryScreen: undefined;
  musicLibraryDetailsScreen: { musicLibraryItem: LibraryPiece };

  candidatePaymentHistoryListScreen: undefined;
  teacherPaymentHistoryListScreen: undefined;
  paymentDetailScreen: { paymentItem: Payment };
  paymentMethodSummaryScreen: {
    currencyCode: string;
    amount: number | string;
    paymentDetails?: { label: string; value: string }[];
    paymentMethodChoices: PaymentGateway[];
    paymentCallbacks: Partial<Record<PaymentGateway, Task>>;
    onPaymentSuccess: () => void;
    /** After an "alert" it is paid, and the server doesn't know yet. */
    onPaymentFail: (mode: Result['mode']) => void;
  };

  videoGalleryScreen: {
    pieceNum?: number | string;
    headerText?: string;
    onSelect: (video: { filePath: string; thumbnailPath: string; fileHash: string }) => void;
  };
  videoRecorderScreen: undefined;
  /** With `useUri` both paths are addresses; otherwise they name a recorded video. */
  videoPlayerScreen: { videoPath: string; thumbnailPath?: string | null; useUri?: boolean };
  photoViewerScreen: { source: { uri: string } };
  selectedPhotoPreviewScreen: {
    images: PickedFile[];
    onSelect: (chosen: { images: PickedFile[] }) => void;
    selectButtonLabel?: string;
    maxPhoto?: number;
    header?: string;
  };
  selectedPDFPreviewScreen: {
    files: PickedFile[];
    onSelect: (chosen: { files: (PickedFile & { numberOfPages?: number })[] }) => void;
    selectButtonLabel?: string;
    maxPage?: number;
    maxFile?: number;
    header?: string;
  };
  inAppBrowserScreen: {
    headerProps?: { centerLabel: string };
    webViewProps: { source: Extract<WebPageProps['source'], { uri: string }> };
  };

  /** The profile that the first key names. */
  profilePreviewScreen: ProfileKeys & {
    /** What the opener knows of the person already: it shows while the rest loads. */
    known?: KnownPerson;
    /** Starts a booking once the profile has loaded. */
    lessonRequest?: LessonRequest;
    popToBook?: boolean;
    popToChat?: boolean;
    shouldShareProfile?: boolean;
    shouldPromptAddRelation?: boolean;
    popToScene?: SceneKey;
    previewOnly?: boolean;
    fromCarousel?: boolean;
    organisationId?: number;
  };
  userLumarisProfileScreen: { userId: number; avatarUrl?: string | null };
  userLevelInfoListScreen: undefined;
  subjectDetailPreviewScreen: { subject: TeachingSubject };
  editSubjectScreen: { sIndex: number };
  editMultiSelectionScreen:
    | { editType: 'subject'; selected: TeachingSubject[] }
    | { editType: 'region' | 'level'; selected: ProfileOption[]; subjectProfileId: number };
  editAnswerScreen: { questionId: number; answer: AnswerOption[] };
  editDescriptionScreen: { description?: string | null; maxLength?: number };
  editFocusScreen: { focus?: string | null; maxLength?: number };
  editExperienceScreen: { experience?: number | null };
  editReferenceRateScreen: { referenceRate?: number };
  uploadIntroVideoScreen: undefined;

  achievementScreen: undefined;
  achievementPreviewScreen: { uid: number };
  viewAchievementScreen: { index: number; source?: 'schoolAchievement'; editable?: boolean };
  otherAchievementScreen: { index: number; uid: number };
  /** Without a type it takes a certificate, or the user's own video; a school's achievements name the school. */
  uploadCertificateScreen: Optional<{ achievementTypeId: 2 | 4; isPhoto: true; organisationId: number }>;
  /** `onIntro` follows on a video that is to be the intro of the profile. */
  uploadVideoScreen: Optional<{ achievementTypeId: 3; organisationId: number; onIntro: () => void }>;
  myCertificateScreen: undefined;
  searchVideoScreen: undefined;
  watchVideoScreen: {
    source: 'search' | 'userUpload';
    /** Whose videos they are, where they are one user's. */
    userId?: number;
    index: number;
    onLikePress: () => void;
    onUnlikePress: () => void;
    onVideoLoad: () => void;
  };
  watchVideoByDeepLinkScreen: { videoCode: string } | { videoId: number };
  hallOfFameScreen: { instruments: Instrument[] };

  viewReviewScreen: { userId: number };
  openedReviewScreen: { eId: number } | { item: Endorsement | Review };
  endorsementScreen: undefined;
  writeEndorsementReviewScreen: { toUid: number; editable: true; onSubmitted?: () => void };
  writeReviewScreen: {
    lessonId: number;
    revieweeId: number;
    reviewerId: number;
    rating: number;
    comment: string;
    /** 0 the person, 1 the quality of the call. */
    reviewType: 0 | 1;
    label: string;
    bookingSlotStatusId?: string;
    anonymous?: number;
  };

  qrCodeScreen: {
    basicInfo: BasicInfo;
    tidHashed?: string | null;
    lidHashed?: string | null;
    oidHashed?: string | null;
    enableSwitch?: boolean;
  };
  referralQRCodeScreen: { basicInfo: BasicInfo; referralLinks: ReferralLinks };
  qrCodeScannerScreen: Optional<{
    onlyFindRole: 'learner' | 'teacher';
    headerLabel: string;
    shouldPromptAddRelation: boolean;
    onQRCodeRead: (text: string) => void;
  }>;
  addAffiliateCodeScreen: {
    onAffiliateCodeApplied: (code: string) => void;
    validateMethod: (code: { affiliateCode: string }) => Promise<{ valid: boolean }>;
    infoText?: string;
    popAfterSuccess?: boolean;
    showCancelButton?: boolean;
    cancelButtonText?: string;
    onCancel?: () => void;
  };
  myReferralCodeScreen: undefined;
  referralIntroScreen: undefined;

  datingScreen: undefined;
  wizardResultScreen: {
    searchType: 'by_name';
    q?: string;
    isSearchSchoolOnly?: boolean;
    shouldPromptAddRelation?: boolean;
  };
  /** 0 to learn, 1 to teach. */
  subjectRequestScreen: Optional<{ selectedIndex: 0 | 1 }>;
  editSubjectCriteriaScreen: { selected: typeof ANY | CriterionSubject[] };
  editLanguageCriteriaScreen: { selected: typeof ANY | CriterionOption[] };
  editRegionCriteriaScreen: { selected: typeof ANY | CriterionOption[] };

  eventDetailSwiperScreen: { eventType: 'competition' | 'audition' };
  eventDetailScreen: undefined;
  eventSecondaryLinksScreen: { headerText: string; links: EventResource[]; backgroundUri: string };
  newEventEnrolmentScreen: { eventId: number };
  editEventEnrolmentScreen: { eventEnrolmentId: number };
  eventEnrolmentListScreen: undefined;

  articleScreen: {
    id: number;
    /** What the list tells of it shows while the rest loads. */
    known?: ListedArticle;
  };
  aboutLumarisScreen: undefined;
  testimonialScreen: undefined;
  webAccessScreen: undefined;
  sectionListScreen: { centerLabel: string; list: ComponentProps<typeof LinkGroups>['groups']; footer?: string };
  fAQListScreen: undefined;
  fAQAccordionScreen: { centerLabel: string; dataArray: Faq['data'] };
  acknowledgementScreen: undefined;

  lessonDashboardScreen: undefined;
  myCalendarScreen: undefined;
  myLessonScreen: undefined;
  myClassScreen: undefined;
  createLessonScreen: NewLesson;
  teacherEditLessonListScreen: undefined;
  teacherEditLessonScreen: { lessonId: number };
  browseLessonListScreen: Optional<{ teachProfileId: number; referralOrgId: number }>;
  bookLessonScreen: {
    teachProfileId?: number;
    teacherName?: string;
    uid?: number;
    fullProfile?: OtherProfile;
    referralOrgId?: number | null;
    lessonRequest?: LessonRequest;
    lessonPackageFlag?: number;
    selectedSlots?: ChosenSlot[];
  };
  calendarSlotPickerScreen: {
    headerText: string;
    uid: number;
    fullProfile: OtherProfile;
    referralOrgId?: number | null;
    /** Begins with the day that the student has asked for. */
    lessonRequest?: LessonRequest;
    selectedSlots?: ChosenSlot[];
    onSlotSelect?: (slots: ChosenSlot[]) => void;
  };
  lessonPaymentScreen: {
    teacherName: string;
    /** The teacher, whose calendar tells after a refusal what is still open. */
    hostUserId?: number;
    /** Asks the link that has led here whether it still offers the time. */
    isOffered?: () => Promise<boolean>;
    /** Takes what is left of the chosen times then. */
    keep?: (left: ChosenSlot[]) => void;
    referralOrgId?: number | null;
    returnCallback?: () => void;
  };
  teacherLessonBookingListScreen: undefined;
  studentLessonBookingListScreen: undefined;
  teacherLessonBookingDetailScreen: BookingDetail;
  studentLessonBookingDetailScreen: BookingDetail;
  bookingSlotChangeRequestListScreen: {
    bookingSlotId: number;
    duration: number;
    isAllowMakeChangeRequest: boolean;
    otherUserName: string;
    otherUserAvatarUrl: string | null;
    startDateTime: string;
    endDateTime: string;
    bookingSlotChangeRequestId?: number | null;
  };
  lessonNotificationListScreen: undefined;
  myLessonTeacherListScreen: undefined;
  myLessonStudentListScreen: undefined;
  selectLessonTypeScreen: undefined;
  selectStudentScreen: Optional<{ popToScene: SceneKey; shouldExcludeZeroFeeDisabledStudent: boolean }>;
  searchStudentScreen: Optional<{ q: string; popToScene: SceneKey; shouldPromptAddRelation: boolean }>;

  /** The room of a booked slot, or of an immediate lesson's `slotId`; or its smartboard alone. */
  liveLessonRoomScreen: {
    bookingSlotId: number | null;
    slotId?: number;
    isSmartboardOnly?: boolean;
    isViewSmartboardOnly?: boolean;
  };
  videoCallChatScreen: { chatGuestUser: ChatUser; chatRoomId: string; isCaller: boolean };
  jitsiAudioSettingScreen: undefined;
  /** A board of the room that the user is in, or else a sheet of their own. */
  annotationDocumentScreen: {
    roomId: string;
    subSessionId?: string;
    colorPalette?: CallRoom['color_palette'];
    peerConnected?: boolean;
    remoteStreamUrl?: string;
    localStreamUrl?: string;
    localImagePath?: string;
  };
  annotationUploadPhotoScreen: {
    roomId: string;
    peerConnected?: boolean;
    remoteStreamUrl?: string;
    localStreamUrl?: string;
  };

  chatListScreen: Optional<{ shouldLaunchAdmin: boolean; isLoggedInAsAdmin: boolean }>;
  /** `msgType` 1 sends the lesson request to the guest, 2 to the administrators. */
  chatScreen: {
    roomId: string;
    guestUser: ChatUser;
    isAdminRoom?: boolean;
    msgType?: 0 | 1 | 2;
    lessonRequest?: LessonRequest;
    previewedUser?: OtherProfile['user'];
  };

  meetRoomScreen:
    { onEnterMeet: () => void; onExitMeet: () => void } | { isSmartboardOnly: true; isViewSmartboardOnly: boolean };
  immediateMeetScreen: undefined;
  addInviteeModal: undefined;
  createMeetScheduleScreen: NewLesson;
  editMeetScheduleScreen: { meetScheduleId: number };
  hostedMeetScheduleListScreen: undefined;
  scheduledMeetDetailScreen: { meetId: number; meetChangeRequestId?: number | null; isExitFromMeet?: boolean };
  meetChangeRequestListScreen: {
    meetId: number;
    duration: number;
    isAllowMakeChangeRequest: boolean;
    creatorUserName: string;
    isCreator: boolean;
    meetChangeRequestId?: number | null;
  };
  meetReviewListScreen: { meetId: number; headerText: string };
  /** A review of a person or of the quality of the call. */
  writeMeetReviewScreen: { review: MeetReview; reviewType: 'mr' } | { review: MeetQualityReview; reviewType: 'mqr' };

  notificationListScreen: undefined;
  walletSummaryScreen: undefined;
  topUpFundScreen: Optional<{ amount: number; infoText: string }>;
  topUpPaymentMethodScreen: { amount: number; currencyCode: string };
  fundTransactionListScreen: undefined;
  fundTransactionDetailScreen: { fundTxnId: number };
  giftTransactionDetailScreen: { fundTxnId: number };
  fundWithdrawalListScreen: undefined;
  fundWithdrawScreen: undefined;
  chooseWithdrawalPaymentMethodScreen: { amount: string };
  fundWithdrawPaymentMethodListScreen: undefined;
  fundWithdrawAddPaymentMethodScreen: undefined;
  withdrawalSummaryScreen: { amount: string; paymentMethod: PaymentMethodDetail };
  studentWithdrawalSummaryScreen: { amount: string; paymentMethod: PaymentMethodDetail };

  schoolIntroScreen: { onJoinSchoolPress: () => void };
  createSchoolScreen: undefined;
  editSchoolProfileScreen: { schoolProfile: SchoolProfile };
  managingSchoolListScreen: undefined;
  schoolAdminProfileScreen: { orgId: number };
  schoolProfilePreviewScreen: { orgId: number };
  schoolTeacherListScreen: { organisationId: number; headerText?: string; joinedSchool?: boolean; admin?: boolean };
  schoolStudentListScreen: { organisationId: number; admin?: boolean };
  schoolPendingMembershipListScreen: { organisationId: number };
  schoolBlacklistedMembershipListScreen: { organisationId: number };
  schoolFeeCategoryListScreen: { orgId: number };
  schoolFeeCategoryCreateScreen: { orgId: number };
  schoolFeeCategoryEditScreen: { orgId: number; orgFeeCategoryId: number };
  schoolTeacherPickerListScreen: {
    orgId: number;
    centerLabel?: string;
    selectedTeacherList?: FeeCategoryTeacher[];
    onSelect?: (chosen: { teacherItems: FeeCategoryTeacher[]; teachIds: number[] }) => void;
  };
  searchScreen: { orgId: number };
  searchResultScreen: { orgId: number; searchTerm: string; students: Page<MyStudent> };
};

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the navigation library looks for the app's scenes under this name
    interface RootParamList extends Scenes {}
  }
}
