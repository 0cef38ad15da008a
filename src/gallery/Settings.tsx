import { useState } from 'react';
import { AppMessages } from '#/messages/appMessages';
import { Tabs } from '#/views/small/Tabs';
import { setAppearance } from '#/views/theme/appearance';
import { named } from './named';
import { Shelf } from './Shelf';

const appearances = named(['system', 'light', 'dark']);
const languages = named(['en', 'ar', 'de', 'th', 'ja']);

export function Settings() {
  const [appearance, choose] = useState<keyof typeof appearances>('system');
  const show = (next: typeof appearance) => {
    choose(next);
    setAppearance(next);
  };
  return (
    <Shelf name="Show it in">
      <Tabs labels={appearances} selected={appearance} onSelect={show} />
      <Tabs
        labels={languages}
        selected={AppMessages.current.tag as keyof typeof languages}
        onSelect={(tag) => AppMessages.load(tag)}
      />
    </Shelf>
  );
}
