/*
 * Lays out the tournament form and decides what a press on its button leads to. The one setup
 * object goes to the field groups and to the hooks for categories, banner and other tabs, so they
 * work on the same values. A press is checked in steps, fields before categories before referee,
 * and the first refusal ends it. What is still unsaved in a category is looked at last, just
 * before the caller's handler runs.
 */
import { useEffect, useRef } from 'react';

import { loadConfiguration } from '../../../shell/configuration';
import { goBack } from '../../../shell/navigate';
import { errorToast } from '../../../shell/toast';
import { Button } from '../../../ui/Button';
import { FieldsWait } from '../../../ui/FieldFrame';
import type { Focusable } from '../../../ui/focusable';
import { Screen } from '../../../ui/Screen';
import { CategorySection } from './categories/CategorySection';
import { mayGoOn } from './categories/unsavedCategories';
import { useCategories } from './categories/useCategories';
import { BannerField, useBanner } from './fields/BannerField';
import { ContactFields } from './fields/ContactFields';
import { DateFields } from './fields/DateFields';
import { KindFields, SportField } from './fields/KindFields';
import { Reachable } from './fields/Reachable';
import { RefereeField } from './fields/RefereeField';
import { Typed } from './fields/Typed';
import { VenueFields } from './fields/VenueFields';
import { useOtherTabs } from './useOtherTabs';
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
  const categoryPart = useRef<Focusable>(null);
  const refereePart = useRef<Focusable>(null);

  // The void drops the promise, since an effect may return nothing but a cleanup function.
  useEffect(() => void loadConfiguration(), []);
  useOtherTabs(form);

  // The part is optional: a wrong field is refused with the toast alone, while categories and
  // referee are focused as well.
  function refuse(why: string, part?: Focusable | null) {
    errorToast(why);
    part?.focus();
  }

  // Categories that have not loaded count as an empty list here. If the answer is no, the handler
  // is not called and the category part gets the focus.
  async function goOn(next: () => void) {
    if (await mayGoOn(categories.data ?? [], form.values.typed)) next();
    else categoryPart.current?.focus();
  }

  function submit() {
    // With nothing to send the field checks are skipped, but only if categories are there. An
    // untouched tournament with two of them goes straight to onUntouched; with none, or before
    // they load, the press runs through the checks below.
    if (onUntouched && categories.data?.length) return goOn(onUntouched);
    // Both judge calls return the message to show, or something falsy when all is well.
    const wrongField = form.judge();
    if (wrongField) return refuse(wrongField);
    const noCategories = categories.judge();
    if (noCategories) return refuse(noCategories, categoryPart.current);
    if (!form.values.refree) return refuse('Please add a referee', refereePart.current);
    return goOn(onSubmit);
  }

  // The button also waits for the banner and for category changes, whereas the fields wait for the
  // save alone.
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
        <Reachable ref={categoryPart}>
          <CategorySection form={form} categories={categories} />
        </Reachable>
        <BannerField form={form} banner={banner} />
        <Typed
          form={form}
          name="tournament_description"
          label="Description*"
          placeholder="Description"
          multiline
          keep={text => text.replace(/\r/g, '')}
        />
        <Reachable ref={refereePart}>
          <RefereeField form={form} />
        </Reachable>
        <ContactFields form={form} />
      </FieldsWait>
    </Screen>
  );
}
