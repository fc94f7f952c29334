import { WEEKDAY } from '~/config/dates/weekTime';
import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Germany */
export const DE: CountryHelplines = {
  parents: {
    // Run by the child psychiatry of the LMU hospital in Munich.
    // Source: lmu-klinikum.de (address and parents' section); bvpraevention.de
    mentalHealth: linkHelpline('ich bin alles', 'https://www.ich-bin-alles.de'),
    // Source: official site, kinderaerzte-im-netz.de (paediatricians, birth to 18)
    healthWellbeing: linkHelpline(
      'Kinder- & Jugendärzte im Netz',
      'https://www.kinderaerzte-im-netz.de',
    ),
    // Source: sadwolf-verlag.de (2020-10-27, interview, states the address); swr.de (2024-03, guide
    // for parents)
    bullying: linkHelpline(
      'Bündnis gegen Cybermobbing',
      'https://www.buendnis-gegen-cybermobbing.de',
    ),
    // A national number 113 is planned for the end of 2026 at the earliest; no source shows it in
    // service. Check again.
    // Source: sueddeutsche.de (2025-09: 0800/111 0 111, free, anonymous); domradio.de (24 hours)
    crisisLine: phoneHelpline('TelefonSeelsorge', '08001110111', '24 hours'),
    // Police directly: 110.
    // Source: news.lt copy of an ec.europa.eu notice (2009-02-12: 112 works in every EU country,
    // free); eur-lex.europa.eu 91998E000881 (Council Decision 91/396/EEC);
    // pharmazeutische-zeitung.de (2024-12-30)
    emergencyNumber: '112',
    // Source: better-internet-for-kids.europa.eu/en/sic/germany (2026-01)
    digitalSafety: linkHelpline('klicksafe', 'https://www.klicksafe.de'),
  },
  kids: {
    // Mon-Sat 14:00-20:00, not 24 hours. The older 0800 1110333 is out of date.
    // Source: bmfsfj.de (federal ministry); epaper.wochenspiegel-online.de (2024: Mon-Sat
    // 14:00-20:00); pharmazeutische-zeitung.de (2024-12-30)
    youthSupport: phoneHelpline('Nummer gegen Kummer', '116111', {
      from: '14:00',
      to: '20:00',
      days: [WEEKDAY.Monday, WEEKDAY.Saturday],
    }),
    // Source: sueddeutsche.de (2025-09); domradio.de (24 hours)
    crisisLine: phoneHelpline('TelefonSeelsorge', '08001110111', '24 hours'),
    // Source: official site, jugendschutz.net/beschwerdeverfahren;
    // better-internet-for-kids.europa.eu/en/news/spotlight-safer-internet-centre-germany (2024-07)
    threat: linkHelpline('jugendschutz.net', 'https://www.jugendschutz.net'),
    // Source: official site, hilfe-portal-missbrauch.de/leichtesprache (2024), run by the federal
    // commissioner
    grooming: linkHelpline(
      'Hilfe-Portal Sexueller Missbrauch',
      'https://www.hilfe-portal-missbrauch.de',
    ),
    // Source: official site, juuuport.de/melden; kika-live.de / MDR (2023-07-11)
    bullying: linkHelpline('JUUUPORT', 'https://www.juuuport.de'),
    // Source: polizei-beratung.de (German police, recommends it); apps.ownsoft.de (2025-06-03,
    // states takeitdown.ncmec.org/de)
    takeItDown: linkHelpline('Take It Down (NCMEC)', 'https://takeitdown.ncmec.org/de'),
  },
};
