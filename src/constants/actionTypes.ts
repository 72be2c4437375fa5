/** Every action of the store carries one of these texts as its type. */

export const LOGOUT_USER_SUCCESS = 'logout_user_success';
export const RESET_USER_LUMARIS_PROFILE_STATE = 'reset_user_lumaris_profile_state';

export const EMAIL_CHANGED = 'email_changed';
export const PASSWORD_CHANGED = 'password_changed';
export const LOGIN_USER_SUCCESS = 'login_user_success';
export const SET_TOKEN = 'set_token';
export const RESET_TOKEN = 'reset_token';
export const UPDATE_LOGIN_FIELD_ERROR = 'update_login_field_error';
export const RESET_AUTH_MODAL_STATE = 'reset_auth_modal_state';
export const UPDATE_RESET_PASSWORD_STATES = 'update_reset_password_states';
export const UPDATE_RESET_PASSWORD_ERROR = 'update_reset_password_error';
export const UPDATE_RESET_PASSWORD_TOKEN_STATES = 'update_reset_password_token_states';
export const UPDATE_RESET_PASSWORD_TOKEN_ERROR = 'update_reset_password_token_error';
export const RESET_RESET_PASSWORD_TOKEN_STATES = 'reset_reset_password_token_states';

export const UPDATE_FIELD = 'update_field';
export const UPDATE_FIELD_ERROR = 'update_field_error';
export const RESET_REGISTRATION_FIELD = 'reset_registration_field';

export const DRAWER_CLOSED = 'drawer_closed';
export const DRAWER_OPENED = 'drawer_opened';
export const APP_LOADING_STARTED = 'app_loading_started';
export const APP_LOADING_FINISHED = 'app_loading_finished';
export const UPDATE_COMMON_STATES = 'update_common_states';

export const SET_USER_PROFILE = 'set_user_profile';
export const UPDATE_USER_STATE = 'update_user_state';
export const UPDATE_USER_PROFILE_STATES = 'update_user_profile_states';
export const RESET_USER_PROFILE_ERROR = 'reset_user_profile_error';
export const UPDATE_USER_PROFILE_FIELD_ERROR = 'update_user_profile_field_error';
export const SET_STUDENT_LIST = 'set_student_list';
export const RESET_STUDENT_LIST = 'reset_student_list';
export const SET_STUDENT_PROFILE = 'set_student_profile';
export const RESET_STUDENT_PROFILE = 'reset_student_profile';
export const UPDATE_STUDENT_LIST_LOADING = 'update_student_list_loading';
export const UPDATE_STUDENT_PROFILE_FIELD_ERROR = 'update_student_profile_field_error';
export const UPDATE_STUDENT_PROFILE_STATES = 'update_student_profile_states';
export const SET_USER_STATE = 'set_user_state';
export const UPDATE_LUMARIS_PROFILE_STATE = 'update_lumaris_profile_state';
export const UPDATE_USER_LUMARIS_PROFILE_STATE = 'update_user_lumaris_profile_state';
export const UPDATE_EDIT_EMAIL_FIELD_STATE = 'update_edit_email_field_state';
export const RESET_EDIT_EMAIL_FIELD_STATE = 'reset_edit_email_field_state';
export const UPDATE_EDIT_EMAIL_FIELD_ERROR = 'update_edit_email_field_error';

export const UPDATE_VIDEO_LIST = 'update_video_list';
export const UPDATE_EXAM_FIELD = 'update_exam_field';
export const UPDATE_EXAM_VIDEO_FIELD = 'update_exam_video_field';
export const UPDATE_EXAM_LIST = 'update_exam_list';
export const UPDATE_EXAM_LOADING = 'update_exam_loading';
export const UPDATE_EXAM_STATES = 'update_exam_states';
export const RESET_EXAM_DETAILS = 'reset_exam_details';
export const UPDATE_EXAM_DETAILS_ERROR = 'update_exam_details_error';
export const UPDATE_NEW_EXAM_STATE = 'update_new_exam_state';
export const RESET_NEW_EXAM_STATE = 'reset_new_exam_state';
export const UPDATE_NEW_EXAM_STATE_ERROR = 'update_new_exam_state_error';
export const UPDATE_EXAM_DETAILS_FOR_APPEAL = 'update_exam_details_for_appeal';
export const RESET_EXAM_DETAILS_FOR_APPEAL = 'reset_exam_details_for_appeal';
export const RESET_PURCHASE_CERT_DETAILS = 'reset_purchase_cert_details';

export const UPDATE_PAYMENT_HISTORY_LIST = 'update_payment_history_list';
export const UPDATE_PAYMENT_HISTORY_LOADING = 'update_payment_history_loading';
export const UPDATE_PAYMENT_STATES = 'update_payment_states';

export const UPDATE_MUSIC_PIECE_REQUEST_LIST = 'update_music_piece_request_list';
export const UPDATE_MUSIC_PIECE_REQUEST_LOADING = 'update_music_piece_request_loading';
export const UPDATE_MUSIC_TYPE_LIST = 'update_music_type_list';
export const UPDATE_NEW_MUSIC_PIECE_FIELD = 'update_new_music_piece_field';
export const UPDATE_NEW_MUSIC_PIECE_FIELD_ERROR = 'update_new_music_piece_field_error';
export const RESET_NEW_MUSIC_PIECE_STATE = 'reset_new_music_piece_state';

export const UPDATE_LEGAL_STATEMENT_STATE = 'update_legal_statement_state';

export const UPDATE_MUSIC_LIBRARY_STATE = 'update_music_library_state';
export const UPDATE_MUSIC_LIBRARY_SEARCH_INPUT = 'update_music_library_search_input';
export const RESET_MUSIC_LIBRARY_STATE = 'reset_music_library_state';
export const UPDATE_MUSIC_LIBRARY_SEARCH_FIELD_ERROR = 'update_music_library_search_field_error';

export const UPDATE_NEW_PIECE_EVALUATION_FIELD = 'update_new_piece_evaluation_field';
export const UPDATE_NEW_PIECEEVALUATION_STATE_ERROR = 'update_new_pieceevaluation_state_error';
export const UPDATE_PIECE_EVALUATION_STATE = 'update_piece_evaluation_state';
export const UPDATE_EDIT_PIECE_EVALUATION_FIELD = 'update_edit_piece_evaluation_field';
export const RESET_NEW_PIECE_EVALUATION_FIELD = 'reset_new_piece_evaluation_field';
export const UPDATE_EDIT_PIECE_EVALUATION_FIELD_ERROR = 'update_edit_piece_evaluation_field_error';
export const RESET_EDIT_PIECE_EVALUATION_DETAILS = 'reset_edit_piece_evaluation_details';
export const RESET_EDIT_PIECE_EVALUATION_HAS_CHANGED = 'reset_edit_piece_evaluation_has_changed';
export const UPDATE_EDIT_PIECE_EVALUATION_VIDEO_FIELD = 'update_edit_piece_evaluation_video_field';

export const UPDATE_EVENT_STATE = 'update_event_state';
export const UPDATE_EVENT_DETAILS_STATE = 'update_event_details_state';
export const UPDATE_NEW_EVENT_ENROLMENT_STATE = 'update_new_event_enrolment_state';
export const RESET_NEW_EVENT_ENROLMENT_STATE = 'reset_new_event_enrolment_state';
export const RESET_EVENT_DETAILS_STATE = 'reset_event_details_state';
export const UPDATE_EDIT_EVENT_ENROLMENT_STATE = 'update_edit_event_enrolment_state';
export const RESET_EDIT_EVENT_ENROLMENT_STATE = 'reset_edit_event_enrolment_state';
export const UPDATE_EDIT_EVENT_ENROLMENT_ERROR = 'update_edit_event_enrolment_error';

export const UPDATE_VIDEO_STATE = 'update_video_state';
export const UPDATE_TRENDING_VIDEOS_STATE = 'update_trending_videos_state';
export const UPDATE_SEARCH_VIDEOS_STATE = 'update_search_videos_state';
export const RESET_SEARCH_VIDEO_STATE = 'reset_search_video_state';
export const UPDATE_TRENDING_VIDEO_ITEM_STATE = 'update_trending_video_item_state';
export const UPDATE_HOME_VIDEO_ITEM_STATE = 'update_home_video_item_state';
export const UPDATE_SEARCH_VIDEO_ITEM_STATE = 'update_search_video_item_state';
export const UPDATE_MY_UPLOADED_VIDEOS_STATE = 'update_my_uploaded_videos_state';
export const UPDATE_MY_UPLOADED_VIDEO_ITEM_STATE = 'update_my_uploaded_video_item_state';
export const UPDATE_MY_LIKED_VIDEOS_STATE = 'update_my_liked_videos_state';
export const UPDATE_MY_LIKED_VIDEO_ITEM_STATE = 'update_my_liked_video_item_state';
export const UPDATE_USER_UPLOADED_VIDEOS_STATE = 'update_user_uploaded_videos_state';
export const UPDATE_USER_UPLOADED_VIDEO_ITEM_STATE = 'update_user_uploaded_video_item_state';
export const UPDATE_DEEP_LINK_VIDEO_ITEM_STATE = 'update_deep_link_video_item_state';
export const RESET_DEEP_LINK_VIDEO_ITEM_STATE = 'reset_deep_link_video_item_state';
export const RESET_FREE_UPLOAD_VIDEO_STATE = 'reset_free_upload_video_state';
export const UPDATE_ONE_MIN_VIDEO_STATE = 'update_one_min_video_state';

export const UPDATE_UPLOAD_CERTIFICATE_STATE = 'update_upload_certificate_state';
export const UPDATE_CERTIFICATE_STATE = 'update_certificate_state';
export const RESET_UPLOAD_CERTIFICATE_STATE = 'reset_upload_certificate_state';
export const UPDATE_UPLOADED_CERTIFICATES_STATE = 'update_uploaded_certificates_state';
export const RESET_UPLOADED_CERTIFICATES_STATE = 'reset_uploaded_certificates_state';

export const UPDATE_PROFILE_STATE = 'update_profile_state';
export const UPDATE_QUESTIONS_AND_ANSWERS_STATE = 'update_questions_and_answers_state';
export const UPDATE_MY_ACHIEVEMENTS_STATE = 'update_my_achievements_state';
export const UPDATE_MY_ACHIEVEMENTS_ITEM_STATE = 'update_my_achievements_item_state';
export const UPDATE_OTHER_ACHIEVEMENTS_ITEM_STATE = 'update_other_achievements_item_state';
export const RESET_TEACH_PROFILE_STATE = 'reset_teach_profile_state';
export const UPDATE_OTHER_USER_ACHIEVEMENTS_STATE = 'update_other_user_achievemnets_state';
export const UPDATE_OTHER_USER_PROFILE_STATE = 'update_other_user_profile_state';
export const RESET_OTHER_USER_PROFILE_STATE = 'reset_other_user_profile_state';
export const UPDATE_REVIEW_STATE = 'update_review_state';
export const UPDATE_REVIEW_ITEM_STATE = 'update_review_item_state';
export const UPDATE_MY_FAVOURITE_TEACHER_STATE = 'update_my_favourite_teacher_state';
export const UPDATE_SUBJECT_STATE = 'update_subject_state';
export const UPDATE_ENDORSEMENT_BY_ME_STATE = 'update_endorsement_by_me_state';
export const UPDATE_MY_RELATED_TEACHER_STATE = 'update_my_related_teacher_state';
export const UPDATE_MY_RELATED_STUDENT_STATE = 'update_my_related_student_state';
export const UPDATE_SEARCH_STUDENT_LIST_STATE = 'update_search_student_list_state';
export const RESET_SEARCH_STUDENT_LIST_STATE = 'reset_search_student_list_state';

export const UPDATE_FIND_TEACHER_STATE = 'update_find_teacher_state';
export const UPDATE_SEARCH_RESULT_STATE = 'update_search_result_state';
export const RESET_SEARCH_RESULT_STATE = 'reset_search_result_state';
export const UPDATE_REFINE_STATE = 'update_refine_state';
export const UPDATE_REFINE_RESULT_STATE = 'update_refine_result_state';
export const CHANGE_SUBJECT_TYPE_STATE = 'change_subject_type_state';
export const UPDATE_SAVED_SEARCH_CRITERIA_STATE = 'update_saved_search_criteria_state';
export const RESET_SAVED_SEARCH_CRITERIA_STATE = 'reset_saved_search_criteria_state';

export const UPDATE_FUND_STATE = 'update_fund_state';
export const UPDATE_FUND_SUMMARY_STATE = 'update_fund_summary_state';
export const UPDATE_FUND_TXN_HISTORY_STATE = 'update_fund_txn_history_state';
export const UPDATE_FUND_PAYMENT_METHOD_STATE = 'update_fund_payment_method_state';
export const UPDATE_NEW_PAYMENT_METHOD_STATE = 'update_new_payment_method_state';
export const UPDATE_NEW_PAYMENT_METHOD_ERROR = 'update_new_payment_method_error';
export const RESET_NEW_PAYMENT_METHOD_STATE = 'reset_new_payment_method_state';
export const UPDATE_WITHDRAWAL_LIST_STATE = 'update_withdrawal_list_state';
export const RESET_FUND_TXN_DETAIL_STATE = 'reset_fund_txn_detail_state';

export const UPDATE_NOTIFICATION_STATE = 'update_notification_state';
export const UPDATE_NOTIFICATION_LIST_STATE = 'update_notification_list_state';
export const UPDATE_NOTIFICATION_ITEM_STATE = 'update_notification_item_state';

export const UPDATE_LESSON_STATE = 'update_lesson_state';
export const UPDATE_NEW_LESSON_STATE = 'update_new_lesson_state';
export const UPDATE_SHARE_LESSON_MODAL = 'update_share_lesson_modal';
export const RESET_NEW_LESSON_STATE = 'reset_new_lesson_state';
export const UPDATE_MY_TIMETABLE_STATE = 'update_my_timetable_state';
export const RESET_MY_TIMETABLE_STATE = 'reset_my_timetable_state';
export const UPDATE_BOOK_NEW_LESSON_STATE = 'update_book_new_lesson_state';
export const UPDATE_BOOK_NEW_LESSON_DATE_SLOT_OBJ_STATE = 'update_book_new_lesson_date_slot_obj_state';
export const RESET_BOOK_NEW_LESSON_STATE = 'reset_book_new_lesson_state';
export const UPDATE_TEACHER_LESSON_BOOKING_LIST_STATE = 'update_teacher_lesson_list_state';
export const RESET_TEACHER_LESSON_BOOKING_LIST_STATE = 'reset_teacher_lesson_list_state';
export const UPDATE_STUDENT_LESSON_BOOKING_LIST_STATE = 'update_student_lesson_booking_list_state';
export const RESET_STUDENT_LESSON_BOOKING_LIST_STATE = 'reset_student_lesson_booking_list_state';
export const UPDATE_LESSON_OPTIONS_STATE = 'update_lesson_options_state';
export const UPDATE_EDIT_LESSON_DETAIL_STATE = 'update_edit_lesson_detail_state';
export const RESET_EDIT_LESSON_DETAIL_STATE = 'reset_edit_lesson_detail_state';
export const RESET_BOOKING_SLOT_DETAIL_STATE = 'reset_booking_slot_detail_state';
export const UPDATE_BOOKING_SLOT_CHANGE_REQUEST_STATE = 'update_booking_slot_change_request_state';
export const RESET_BOOKING_SLOT_CHANGE_REQUEST_STATE = 'reset_booking_slot_change_request_state';
export const UPDATE_IMMEDIATE_LESSSON_STATE = 'update_immediate_lesson_state';
export const RESET_IMMEDIATE_LESSON_STATE = 'reset_immediate_lesson_state';

export const UPDATE_LESSON_SESSION_STATE = 'update_lesson_session_state';
export const RESET_LESSON_ROOM_INFO_STATE = 'reset_lesson_room_info_state';
export const UPDATE_LIVE_ANNOTATION_STATE = 'update_live_annotation_state';
export const CREATE_NEW_ANNOTATION_SESSION = 'create_new_annotation_session';
export const UPDATE_ANNOTATION_SESSION_STATE = 'update_annotation_session_state';
export const CHANGE_BOARDS = 'change_boards';
export const RESET_ANNOTATION_SESSIONS = 'reset_annotation_sessions';
export const UPDATE_VIDEO_CALL_STREAM_STATE = 'update_video_call_stream_state';
export const RESET_VIDEO_CALL_STREAM_STATE = 'reset_video_call_stream_state';
export const UPDATE_SMARTBOARD_TOOL_STATE = 'update_smartboard_tool_state';
export const UPDATE_JITSI_CONFIG_STATE = 'update_jitsi_config_state';
export const RESET_JITSI_CONFIG_STATE = 'reset_jitsi_config_state';
export const UPDATE_JITSI_CONFIG_INDIVIDUAL_SETTING = 'update_jitsi_config_individual_setting';

export const UPDATE_ORG_STATE = 'update_org_state';
export const UPDATE_NEW_ORG_STATE = 'update_new_org_state';
export const RESET_NEW_ORG_STATE = 'reset_new_org_state';
export const UPDATE_SCHOOL_PROFILE_STATE = 'update_school_profile_state';
export const UPDATE_SCHOOL_ACHIEVEMENTS_STATE = 'update_school_achievements_state';
export const UPDATE_SCHOOL_ACHIEVEMENTS_ITEM_STATE = 'update_school_achievements_item_state';
export const RESET_SCHOOL_PROFILE_STATE = 'reset_school_profile_state';
export const RESET_SCHOOL_ACHIEVEMENTS_STATE = 'reset_school_achievements_state';
export const UPDATE_SCHOOL_PROFILE_TEACHERS_STATE = 'update_school_profile_teachers_state';
export const RESET_SCHOOL_PROFILE_TEACHERS_STATE = 'reset_school_profile_teachers_state';
export const UPDATE_SCHOOL_PROFILE_STUDENTS_STATE = 'update_school_profile_students_state';
export const RESET_SCHOOL_PROFILE_STUDENTS_STATE = 'reset_school_profile_students_state';
export const UPDATE_NEW_ORG_FEE_CATEGORY_STATE = 'update_new_org_fee_category_state';
export const RESET_NEW_ORG_FEE_CATEGORY_STATE = 'reset_new_org_fee_category_state';
export const UPDATE_ORG_FEE_TEACHER_LIST_ADMIN_STATE = 'update_org_fee_teacher_list_admin_state';
export const RESET_ORG_FEE_TEACHER_LIST_ADMIN = 'reset_org_fee_teacher_list_admin';
export const UPDATE_ORG_FEE_CATEGORY_LIST_STATE = 'update_org_fee_category_list_state';
export const UPDATE_ORG_FEE_CATEGORY_EDIT_STATE = 'update_org_fee_category_edit_state';
export const RESET_ORG_FEE_CATEGORY_EDIT_STATE = 'reset_org_fee_category_edit_state';

export const UPDATE_ARTICLE_STATE = 'update_article_state';
export const UPDATE_ARTICLE_LIST_STATE = 'update_article_list_state';
export const UPDATE_OPENED_ARTICLE_STATE = 'update_opened_article_state';
export const RESET_OPENED_ARTICLE_STATE = 'reset_opened_article_state';
export const RESET_ARTICLE_STATE = 'reset_article_state';

export const UPDATE_CHAT_STATE = 'update_chat_state';
export const UPDATE_CHAT_LIST_STATE = 'update_chat_list_state';
export const RESET_CHAT_STATE = 'reset_chat_state';

export const UPDATE_GIFT_STATE = 'update_gift_state';
export const RESET_GIFT_STATE = 'reset_gift_state';

export const UPDATE_MEET_STATE = 'update_meet_state';
export const UPDATE_NEW_MEET_SCHEDULE_STATE = 'update_new_meet_schedule_state';
export const RESET_NEW_MEET_SCHEDULE_STATE = 'reset_new_meet_schedule_state';
export const UPDATE_MY_MEET_TIMETABLE_STATE = 'update_my_meet_timetable_state';
export const RESET_MY_MEET_TIMETABLE_STATE = 'reset_my_meet_timetable_state';
export const UPDATE_NEW_MEET_BOOKING_STATE = 'update_new_meet_schedule_booking_state';
export const UPDATE_NEW_MEET_BOOKING_DATE_SLOT_OBJ_STATE = 'update_new_meet_schedule_booking_date_slot_obj_state';
export const RESET_NEW_MEET_BOOKING_STATE = 'reset_new_meet_schedule_booking_state';
export const UPDATE_HOST_MEET_LIST_STATE = 'update_host_meet_list_state';
export const RESET_HOST_MEET_LIST_STATE = 'reset_host_meet_list_state';
export const UPDATE_PARTICIPANT_MEET_LIST_STATE = 'update_participant_meet_list_state';
export const RESET_PARTICIPANT_MEET_LIST_STATE = 'reset_participant_meet_list_state';
export const RESET_MEET_DETAIL_STATE = 'reset_meet_detail_state';
export const UPDATE_MEET_CONFIG_STATE = 'update_meet_config_state';
export const RESET_MEET_CONFIG_STATE = 'reset_meet_config_state';
export const UPDATE_IMMEDIATE_MEET_STATE = 'update_immedidate_meet_state';
export const RESET_IMMEDIATE_MEET_STATE = 'reset_immediate_meet_state';
export const UPDATE_UPCOMING_MEETS_STATE = 'update_upcoming_meets_state';
export const UPDATE_MEET_REVIEWS_STATE = 'update_meet_reviews_state';
export const RESET_MEET_REVIEWS_STATE = 'reset_meet_reviews_state';
export const UPDATE_MEET_DETAIL_MODAL_STATE = 'update_meet_detail_modal_state';
export const RESET_MEET_DETAIL_MODAL_STATE = 'reset_meet_detail_modal_state';
export const UPDATE_HOSTED_MEET_SCHEDULES_STATE = 'update_hosted_meet_schedules_state';
export const UPDATE_EDIT_MEET_SCHEDULE_STATE = 'update_edit_meet_schedule_state';
export const RESET_EDIT_MEET_SCHEDULE_STATE = 'reset_edit_meet_schedule_state';
export const UPDATE_MEET_CHANGE_REQUEST_STATE = 'update_meet_change_request_state';
export const RESET_MEET_CHANGE_REQUEST_STATE = 'reset_meet_change_request_state';

export const UPDATE_FREE_UPLOAD_VIDEO_STATE = 'update_free_upload_video_state';
export const UPDATE_NEW_TEACH_PROFILE_STATE = 'update_new_teach_profile_state';
export const UPDATE_NEW_LEARN_PROFILE_STATE = 'update_new_learn_profile_state';
export const RESET_NEW_TEACH_PROFILE_STATE = 'reset_new_teach_profile_state';
export const UPDATE_NEW_TEACH_PROFILE_ERROR = 'update_new_teach_profile_error';
