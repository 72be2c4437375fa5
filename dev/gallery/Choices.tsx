import { useState } from 'react';
import { BottomPickerWithLabel } from '@/components/form/BottomPickerWithLabel';
import { CheckBoxWithText } from '@/components/form/CheckBoxWithText';
import { CheckList } from '@/components/form/CheckList';
import { Switch } from '@/components/form/Switch';
import { ImageRadioGroupWithLabel } from '@/screens/exam/music/ImageRadioGroupWithLabel';
import { PaymentMethodPicker, type PaymentGateway } from '@/components/wallet/PaymentMethodPicker';
import { PersonCheckBox } from '@/screens/lesson/PersonCheckBox';
import { PriceTextInput } from '@/components/form/PriceTextInput';
import { RadioGroupWithLabel } from '@/components/form/RadioGroupWithLabel';
import { ResponsiveOutlineButton } from '@/components/form/ResponsiveOutlineButton';
import { Screen } from '@/components/screen/Screen';
import { labels } from '@/i18n/labels';
import { messages } from '@/i18n/messages';

const image = {
  uri: 'data:image/svg+xml;utf8,<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 4"><rect width="4" height="4" fill="teal"/><circle cx="2" cy="2" r="1" fill="gold"/></svg>',
};
const years = Array.from({ length: 40 }, (_, year) => year + 1);

const levels = [{ name: labels.beginner, imgUrl: image.uri }, { name: labels.theComprehensiveOnlineTeachingTool }];

export function Choices() {
  const [chosenLevels, setChosenLevels] = useState(levels.slice(0, 1));
  const [gender, setGender] = useState('male');
  const [isChosen, setChosen] = useState(true);
  const [gateway, setGateway] = useState<PaymentGateway>('WX');
  const [year, setYear] = useState(7);
  const [price, setPrice] = useState('');
  const [instrument, setInstrument] = useState<string>();
  return (
    <Screen title={labels.paymentMethod}>
      <RadioGroupWithLabel
        label={labels.gender}
        isRequired
        options={[
          { key: 'male', label: labels.male },
          { key: 'female', label: labels.female },
        ]}
        value={gender}
        onChange={setGender}
        error={gender === 'male' ? '' : messages.unsavedChangesWillBeLost}
      />
      <Switch label={labels.makeMePrivate} value={isChosen} onChange={() => setChosen(!isChosen)} />
      <CheckList
        options={levels}
        chosen={chosenLevels}
        onChange={setChosenLevels}
        keyOf={({ name }) => name}
        labelOf={({ name }) => name}
      />
      <CheckBoxWithText label={messages.unsavedChangesWillBeLost} value={isChosen} onChange={setChosen} />
      <PersonCheckBox
        item={{ FirstName: 'Mei', LastName: 'Lindqvist', avatarUrl: image.uri }}
        isChecked={isChosen}
        onPress={() => setChosen(!isChosen)}
      />
      <ResponsiveOutlineButton
        title={labels.iWantToTeachBannerTagline}
        isSelected={isChosen}
        onPress={() => setChosen(!isChosen)}
      />
      <ResponsiveOutlineButton title={labels.male} isSelected={!isChosen} onPress={() => setChosen(!isChosen)} />
      <PriceTextInput label={labels.lessonFee} currencySign="$" min={10} max={100} value={price} onChange={setPrice} />
      <BottomPickerWithLabel label={labels.experienceTitle} options={years} value={year} onChange={setYear} />
      <ImageRadioGroupWithLabel
        label={labels.instrument}
        options={['Piano', 'Violin', 'Violoncello', 'Electronic organ', 'Flute'].map(label => ({
          key: label,
          label,
          image,
        }))}
        value={instrument}
        onChange={setInstrument}
      />
      <PaymentMethodPicker gateways={['WX', 'BT', 'AP']} value={gateway} onChange={setGateway} />
    </Screen>
  );
}
