import * as api from '@/api/musicLibrary';
import {
  getPaymentHistories,
  getPaymentStatusForAsyncPaymentPlatform,
  getSheetMusicPurchaseAlipayOrderString,
  getSheetMusicPurchaseWechatPrepay,
} from '@/api/payment';
import { getGrades } from '@/api/startUp';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';
import { musicLibrary } from '@/reducers/musicLibrary';
import type { State, Thunk } from '@/store';
import { getSelectedOption } from '@/utils/lists';
import { form } from '@/actions/form';
import { load, loader, request } from '@/actions/request';
import { endWith } from '@/actions/results';
import { eachWay, waysToPay, type Due, type Purchase } from '@/actions/wallet/purchase';

const {
  resetMusicLibraryState,
  updateMusicLibrarySearchField,
  updateMusicLibrarySearchFieldError,
  updateMusicLibraryState,
} = musicLibrary.actions;

export const getMusicLibraryGrades = () =>
  load(async dispatch => {
    const { grades } = await getGrades();
    const value = grades.map(grade => ({ ...grade, key: grade.id, label: grade.gradeName }));
    dispatch(updateMusicLibrarySearchField({ prop: 'grades', value }));
  });

export const getMusicLibraryInstruments = () =>
  load(async dispatch => {
    const { instruments } = await api.getLibraryInstruments();
    dispatch(updateMusicLibrarySearchField({ prop: 'instruments', value: instruments }));
  });

/** The chosen instrument and grade; the first instrument counts as chosen until another one is. */
function getPlace({ musicLibrary: { searchField } }: State) {
  const { instruments, gradeId } = searchField;
  const instrumentId = searchField.instrumentId ?? instruments[0]?.id;
  return instrumentId === undefined || gradeId === null ? null : { instrumentId, gradeId };
}

const musicTypes = loader();
/** Loads the types of music that there are for the chosen instrument and grade. */
export const getMusicLibraryMusicTypes = (): Thunk<Promise<unknown>> => async (dispatch, getState) => {
  const place = getPlace(getState());
  if (!place) return;
  return dispatch(
    musicTypes(
      () => api.getLibraryMusicType(place),
      (found, dispatch) => {
        dispatch(updateMusicLibrarySearchField({ prop: 'musicTypes', value: found.musicTypes }));
        dispatch(updateMusicLibrarySearchField({ prop: 'hasRecommended', value: found.hasRecommended }));
        if (!found.hasRecommended)
          dispatch(updateMusicLibrarySearchField({ prop: 'isRecommendedChecked', value: false }));
      },
    ),
  );
};

const isRecommendedOnly = ({ musicLibrary: { searchField } }: State) =>
  searchField.isRecommendedChecked && searchField.hasRecommended;

const getWordsError = (words: string | null) => ((words ?? '').trim().length < 2 ? messages.enterAtLeastTwoChar : '');

export const musicSearchForm = form({
  values: ({ musicLibrary }: State) => musicLibrary.searchField,
  errors: ({ musicLibrary }: State) => musicLibrary.searchField.error,
  change: updateMusicLibrarySearchField,
  tell: updateMusicLibrarySearchFieldError,
  reset: resetMusicLibraryState,
  fields: state =>
    ({
      instrumentAndGrade: isRecommendedOnly(state) ? (['gradeId'] as const) : (['gradeId', 'musicTypeId'] as const),
      musicName: ['musicName'] as const,
      composer: ['composer'] as const,
    })[state.musicLibrary.searchField.selectedSearchOption],
  check: (prop, { musicLibrary: { searchField } }) =>
    ({
      gradeId: getSelectedOption(searchField.gradeId, searchField.grades) ? '' : messages.pleaseSelectAGrade,
      musicTypeId: getSelectedOption(searchField.musicTypeId, searchField.musicTypes)
        ? ''
        : messages.pleaseSelectAMusicType,
      musicName: getWordsError(searchField.musicName),
      composer: getWordsError(searchField.composer),
    })[prop],
});

function find(state: State) {
  const { selectedSearchOption, musicName, composer, musicTypeId } = state.musicLibrary.searchField;
  if (selectedSearchOption === 'musicName') return api.getLibraryByMusicName({ musicName: musicName!.trim() });
  if (selectedSearchOption === 'composer') return api.getLibraryByComposer({ composer: composer!.trim() });
  const place = getPlace(state);
  if (!place) throw new Error('There are no instruments.');
  return isRecommendedOnly(state)
    ? api.getRecommendedLibraryByInstrumentAndGrade(place)
    : api.getLibraryByInstrumentAndGrade({ ...place, musicTypeId: musicTypeId! });
}

export const validateFieldsAndSearchLibrary = () =>
  musicSearchForm.submit(async (dispatch, getState) => {
    const search = {};
    dispatch(updateMusicLibraryState({ prop: 'search', value: search }));
    // Whoever has left the library since wants neither the pieces nor to hear of a failure.
    const isWanted = () => getState().musicLibrary.search === search;
    try {
      const { result, ytEmbedUrlTemplate } = await find(getState());
      if (!isWanted()) return null;
      dispatch(updateMusicLibraryState({ prop: 'searchResult', value: result }));
      dispatch(updateMusicLibraryState({ prop: 'youtubeEmbedUrlTemplate', value: ytEmbedUrlTemplate }));
    } catch (failure) {
      if (isWanted()) endWith(labels.error, messages.unableToLoadContent)(failure);
    } finally {
      if (isWanted()) dispatch(updateMusicLibraryState({ prop: 'search', value: null }));
    }
    return null;
  });

/** Asks what the sheet music of a piece costs. Gives what is to be paid, and how it can be, or null after an alert. */
export const fetchSheetMusicPrice = (syllabusId: number) =>
  request(
    messages.getSheetMusicPriceDetailFail,
    async (dispatch, getState): Promise<Due> => {
      const { sheetMusicPrice } = await api.getSheetMusicPrice({ syllabusId });
      dispatch(updateMusicLibraryState({ prop: 'purchaseSheetMusic', value: sheetMusicPrice }));
      const { price, currencyCode } = sheetMusicPrice;
      return { amount: price, ...waysToPay(sheetMusicPurchase(getState()), currencyCode) };
    },
    { title: labels.viewSheetMusic },
  );

/** The sheet music whose price was asked for, to be paid in one of the ways of `actions/wallet/purchase`. */
function sheetMusicPurchase({ musicLibrary: { purchaseSheetMusic } }: State): Purchase {
  return {
    kind: 'payment',
    // The payments don't tell which piece was bought.
    which: 'sheetMusic',
    exactly: purchaseSheetMusic.sheetMusicId,
    list: async () =>
      (await getPaymentHistories()).paymentHistory.filter(
        ({ examId, pieceEvaId, eventEnrolmentId }) => !examId && !pieceEvaId && !eventEnrolmentId,
      ),
    title: labels.viewSheetMusic,
    success: messages.purchaseSheetMusicSuccess,
    failure: messages.purchaseSheetMusicFail,
    pending: messages.purchaseSheetMusicNotYetProcessed,
    gatewayFailure: messages.paymentGatewayError,
    payByCard: async nonce => {
      await api.purchaseSheetMusicViaBraintree({ ...purchaseSheetMusic, nonce });
      return {};
    },
    orderAtAlipay: () =>
      getSheetMusicPurchaseAlipayOrderString(purchaseSheetMusic).catch(
        endWith(labels.paymentGatewayError, messages.paymentGatewayError),
      ),
    orderAtWeChat: () => getSheetMusicPurchaseWechatPrepay(purchaseSheetMusic),
    findOrder: ({ outTradeNo, payMethod }) =>
      getPaymentStatusForAsyncPaymentPlatform({ outTradeNo, wallet: payMethod }),
  };
}

export const {
  byCard: paySheetMusicPurchaseViaBraintree,
  byAlipay: paySheetMusicPurchaseViaAlipay,
  byWeChat: paySheetMusicPurchaseViaWechatPay,
} = eachWay(sheetMusicPurchase);
