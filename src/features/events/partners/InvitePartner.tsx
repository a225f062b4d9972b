import { problemsWith } from '../../../rules/typedPerson';
import { getCheckInvite, type InvitedPartner, type Registration } from '../../../services/events';
import { useAction } from '../../../shell/act';
import { Elsewhere } from '../../../shell/Elsewhere';
import { useForm } from '../../../shell/form';
import { goBack, navigateToScreen, replaceScreen } from '../../../shell/navigate';
import { Button } from '../../../ui/Button';
import { Field } from '../../../ui/Field';
import { FieldsWait } from '../../../ui/FieldFrame';
import type { Focusable } from '../../../ui/focusable';
import { useIsHere } from '../../../ui/layers/navigation';
import { Screen } from '../../../ui/Screen';
import { Text } from '../../../ui/Text';

export interface Invitation {
  id: string; // of the event
  from?: 1 | 2; // the checkout without categories, or with them
  event?: Registration; // whose partner changes, when it comes from no checkout
}

export default function InvitePartner(invitation: Invitation) {
  const { id, from, event } = invitation;
  // After a reload nobody knows for which entry it was.
  if (!from && !event) return <Elsewhere go={() => replaceScreen('EventDetails', { id })} />;
  return (
    <Form
      id={invitation.id}
      onChecked={data => navigateToScreen('InviteConfirmation', { ...invitation, data })}
    />
  );
}

export const InvitePlayer = (invitation: Invitation) => (
  <Form
    id={invitation.id}
    onChecked={data => navigateToScreen('InviteConfirmatiPlayer', { ...invitation, data })}
  />
);

const nobody = { name: '', mail_id: '', phone: '' };

function Form({ id, onChecked }: { id: string; onChecked: (partner: InvitedPartner) => void }) {
  const { values: partner, problems, change, hold, judge } = useForm({ start: nobody, problemsWith });
  const isHere = useIsHere();
  const check = useAction(getCheckInvite, {
    done: () => isHere() && onChecked({ ...partner, name: partner.name.trim() }),
  });

  const field = (name: keyof typeof partner) => ({
    value: partner[name],
    error: problems[name],
    onChange: (text: string) => change({ [name]: text }),
    ref: (input: Focusable | null) => hold(name, input),
  });

  const submit = () => judge() ?? check.run({ tournament_id: id, mobile: partner.phone });

  return (
    <Screen
      title="Invite Partner"
      onBack={goBack}
      foot={<Button title="Continue" busy={check.isRunning} onPress={submit} />}
    >
      <Text look="strong">Please enter your partner details</Text>
      <FieldsWait value={check.isRunning}>
        <Field label="Full Name*" placeholder="Enter Full Name" maxLength={50} {...field('name')} />
        <Field
          label="Email"
          placeholder="Enter Email"
          inputMode="email"
          autoCapitalize="none"
          maxLength={50}
          {...field('mail_id')}
        />
        <Field
          label="Phone Number*"
          placeholder="Enter Phone Number"
          digits="phone"
          maxLength={12}
          {...field('phone')}
        />
      </FieldsWait>
    </Screen>
  );
}
