import { checkmark } from 'ionicons/icons';
import { AppLanguage } from '#/models/language';
import { Icon } from '#/views/art/Icon';
import styles from './LanguageChooserView.module.css';

interface LanguageChooserViewProps {
  readonly current: AppLanguage;
  readonly onChosen: (language: AppLanguage) => void;
}

export function LanguageChooserView({ current, onChosen }: LanguageChooserViewProps) {
  return (
    <ul className={styles.list}>
      {Object.values(AppLanguage).map((language) => (
        <li key={language.name}>
          <button
            type="button"
            className={styles.language}
            aria-current={language === current}
            onClick={() => onChosen(language)}
          >
            <bdi>{language.displayName}</bdi>
            {language === current && <Icon icon={checkmark} />}
          </button>
        </li>
      ))}
    </ul>
  );
}
