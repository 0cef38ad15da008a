/*
 * Lays out the drawn pictures of the app side by side, grouped into logos, badges and
 * placeholders, group icons, and larger pictures. It has no props and no state, so what appears
 * depends on the imported views alone. The variants of a badge or an icon come from arrays,
 * whereas the larger pictures are listed one by one, and a new picture must be added to that list
 * to appear.
 */
import { AnniversaryMedal } from '#/views/art/AnniversaryMedal';
import { AppLogo, AppSymbol } from '#/views/art/AppLogo';
import { Bell } from '#/views/art/Bell';
import { BirthdayCake } from '#/views/art/BirthdayCake';
import { BrowserWindow } from '#/views/art/BrowserWindow';
import { CoffeeCup } from '#/views/art/CoffeeCup';
import { FileIcon } from '#/views/art/FileIcon';
import { GroupIcon, groupIconCount } from '#/views/art/GroupIcon';
import { Magnifier } from '#/views/art/Magnifier';
import { NameBadge } from '#/views/art/NameBadge';
import { Padlock } from '#/views/art/Padlock';
import { PaperBoat } from '#/views/art/PaperBoat';
import { Parcel } from '#/views/art/Parcel';
import { PersonPlaceholder } from '#/views/art/PersonPlaceholder';
import { PicturePlaceholder } from '#/views/art/PicturePlaceholder';
import { Podium } from '#/views/art/Podium';
import { Postcard } from '#/views/art/Postcard';
import { RankBadge, RankCrown } from '#/views/art/RankBadge';
import { Receipt } from '#/views/art/Receipt';
import { SearchAnimation } from '#/views/art/SearchAnimation';
import { Signpost } from '#/views/art/Signpost';
import { SpeechBubbles } from '#/views/art/SpeechBubbles';
import { Teammates } from '#/views/art/Teammates';
import { Trophy } from '#/views/art/Trophy';
import { Wallet } from '#/views/art/Wallet';
import { GallerySection } from './GallerySection';

/**
 * `as const` keeps the literal types, so the compiler checks each entry against the kinds that
 * `FileIcon` accepts. It doesn't notice a kind that is missing here.
 */
const FILES = ['image', 'video', 'pdf', 'csv', 'text', 'xls', 'ppt', 'doc'] as const;

/**
 * The badges and the crowns both use the ranks 1 to 3 as keys. That causes no clash, since React
 * compares keys only within the same array.
 */
export function ArtSection() {
  // Views that are given no size here, such as the placeholders and the group icons, stand in
  // boxes of a fixed width. The group icons are counted from 0, so a count of 3 would give the
  // indexes 0, 1 and 2.
  return (
    <>
      <GallerySection name="Logo">
        <AppLogo />
        <AppSymbol size={80} />
        <AppSymbol size={24} />
      </GallerySection>
      <GallerySection name="Badges and placeholders">
        {([1, 2, 3] as const).map((rank) => (
          <RankBadge key={rank} rank={rank} />
        ))}
        {([1, 2, 3] as const).map((rank) => (
          <RankCrown key={rank} rank={rank} />
        ))}
        {FILES.map((kind) => (
          <FileIcon key={kind} kind={kind} size={48} />
        ))}
        <div style={{ width: 48 }}>
          <PersonPlaceholder />
        </div>
        <div style={{ width: 160, height: 100 }}>
          <PicturePlaceholder />
        </div>
      </GallerySection>
      <GallerySection name="Groups">
        {Array.from({ length: groupIconCount }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the icons are never reordered
          <div key={index} style={{ width: 48 }}>
            <GroupIcon index={index} />
          </div>
        ))}
      </GallerySection>
      <GallerySection name="Pictures">
        <SearchAnimation />
        <PaperBoat />
        <CoffeeCup />
        <Magnifier />
        <BrowserWindow />
        <Signpost />
        <Padlock />
        <Podium />
        <Trophy />
        <Postcard />
        <SpeechBubbles />
        <Parcel />
        <Receipt />
        <Wallet />
        <Bell />
        <Teammates />
        <BirthdayCake />
        <AnniversaryMedal />
        <NameBadge />
      </GallerySection>
    </>
  );
}
