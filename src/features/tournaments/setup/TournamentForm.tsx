import { useEffect } from 'react';

import { loadConfiguration } from '../../../shell/configuration';
import { goBack } from '../../../shell/navigate';
import { errorToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { FieldsWait } from '../../../ui/FieldFrame';
import { Screen } from '../../../ui/Screen';
import { CategorySection } from './categories/CategorySection';
import { useCategories } from './categories/useCategories';
import { BannerField, useBanner } from './fields/BannerField';
import { ContactFields } from './fields/ContactFields';
import { DateFields } from './fields/DateFields';
import { KindFields, SportField } from './fields/KindFields';
import { RefereeField } from './fields/RefereeField';
import { Typed } from './fields/Typed';
import { VenueFields } from './fields/VenueFields';
import type { Setup } from './useSetup';

interface Props {
  title: string;
  button: string;
  form: Setup;
  isSaving?: boolean;
  onUntouched?: () => void; // takes the press while there is nothing to send
  onSubmit: () => void;
}

export function TournamentForm({ title, button, form, isSaving = false, onUntouched, onSubmit }: Props) {
  const categories = useCategories(form);
  const banner = useBanner(form);

  useEffect(() => void loadConfiguration(), []);

  function submit() {
    if (onUntouched && categories.data?.length) return onUntouched();
    const refusal = form.judge() ?? categories.judge() ?? (form.values.refree ? '' : 'Please add a referee');
    if (refusal) errorToast(refusal);
    else onSubmit();
  }

  const isBusy = isSaving || banner.isRunning || categories.isChanging;
  return (
    <Screen title={title} onBack={goBack} foot={<Button title={button} busy={isBusy} onPress={submit} />}>
      <FieldsWait value={isSaving}>
        <SportField form={form} />
        <Typed
          form={form}
          name="tournament_name"
          label="Tournament Name*"
          placeholder="Enter tournament name"
          tooltip="t_name"
          maxLength={50}
        />
        <VenueFields form={form} />
        <DateFields form={form} />
        <KindFields form={form} />
        <CategorySection form={form} categories={categories} />
        <BannerField form={form} banner={banner} />
        <Typed
          form={form}
          name="tournament_description"
          label="Description*"
          placeholder="Description"
          multiline
          keep={text => text.replace(/\r/g, '')}
        />
        <RefereeField form={form} />
        <ContactFields form={form} />
      </FieldsWait>
    </Screen>
  );
}
