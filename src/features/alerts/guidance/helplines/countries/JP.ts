import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Japan */
export const JP: CountryHelplines = {
  parents: {
    // General public mental-health site of the national centre, with pages for families; not
    // children only.
    // Source: only public lists
    mentalHealth: linkHelpline('こころの情報サイト', 'https://kokoro.ncnp.go.jp'),
    // Government campaign site for parent and child health; mostly younger children.
    // Source: only public lists
    healthWellbeing: linkHelpline('健やか親子21', 'https://sukoyaka21.cfa.go.jp'),
    // Ministry of Justice; also for adults worried about a child.
    // Source: city.zentsuji.kagawa.jp/soshiki/21/kodomowakamono.html (city government); public
    // lists (2026)
    bullying: linkHelpline('こどもの人権110番', 'https://www.moj.go.jp/JINKEN/jinken112.html'),
    // Free, 24 hours, one number nationwide. よりそいホットライン 0120-279-338 is also 24 h, but Iwate,
    // Miyagi and Fukushima need 0120-279-226.
    // Source: city of Yasu bulletin 2024-09 (mykoho.jp); public lists (2026-10-13)
    crisisLine: phoneHelpline('#いのちSOS', '0120-061-338', '24 hours'),
    // Ambulance and fire. Police: 110.
    // Source: city.minamiuonuma.niigata.jp/shoubouhonbu/docs/4193.html (fire department, 2024-06);
    // ja.wikipedia.org 119番
    emergencyNumber: '119',
    // Reports only, no advice.
    // Source: gov-online.go.jp/article/202410/entry-6595.html (Government PR, 2024-10);
    // waf.police.pref.fukuoka.jp (police)
    digitalSafety: linkHelpline(
      'インターネット・ホットラインセンター',
      'https://www.internethotline.jp',
    ),
  },
  kids: {
    // Free, 24 hours. Older pages show a paid 0570 number: outdated.
    // Source: mext.go.jp/a_menu/shotou/seitoshidou/1306988.htm (official); public lists (2026-10)
    youthSupport: phoneHelpline('24時間子供SOSダイヤル', '0120-0-78310', '24 hours'),
    // Free, 24 hours.
    // Source: as parents/crisisLine
    crisisLine: phoneHelpline('#いのちSOS', '0120-061-338', '24 hours'),
    // Announced killings, bombings or suicides: call 110 at once (same sources).
    // Source: as parents/digitalSafety
    threat: linkHelpline('インターネット・ホットラインセンター', 'https://www.internethotline.jp'),
    // Cabinet Office chat on sexual violence, incl. contacts made online.
    // Source: city.zentsuji.kagawa.jp/soshiki/21/kodomowakamono.html (city government);
    // city.bando.lg.jp/page/page009327.html
    grooming: linkHelpline('Cure Time（キュアタイム）', 'https://curetime.jp'),
    // Source: as parents/bullying
    bullying: linkHelpline('こどもの人権110番', 'https://www.moj.go.jp/JINKEN/jinken112.html'),
    // Asks sites in Japan and abroad to remove private sexual images; the child or a parent can
    // report.
    // Source: police.pref.osaka.lg.jp/material/files/group/2/madoguchi.txt (police); safe-line.jp
    takeItDown: linkHelpline('セーフライン', 'https://www.safe-line.jp'),
  },
};
