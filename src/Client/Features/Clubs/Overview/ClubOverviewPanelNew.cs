/*
 * Builds the newer overview card of the open club and fills it on demand. Build lays out the
 * picture, name, level and facts in a head row with the description panel below, and keeps the
 * parts that change as properties of the card. The card does not subscribe to the state itself:
 * whoever holds it has to call UpdateClubOverviewPanel after a change. That method reads the club
 * and the player anew, decides what this player may see and fills the texts. The last flag asked
 * for is remembered, so repeated updates do not load it again.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The card of the open club. Its creator gives it another picture there.</summary>
sealed class ClubOverviewPanelNew : Component
{
    /// <summary>
    /// Sizes are in canvas units. NameRoom is the width handed to the shortening of the name, which
    /// here shares its row with the picture and the menu button.
    /// </summary>
    const float LogoSize = 200,
        LevelSize = 64,
        FlagSize = 56,
        CameraSize = 64,
        NameRoom = 600;

    public required ClubPicture clubLogo { get; init; }
    public required Label clubName { get; init; }
    public required LocalizedText membersText { get; init; }
    public required LocalizedText levelText { get; init; }
    public required ClubLevelMark levelIcon { get; init; }
    public required ClubFact clubType { get; init; }
    public required Image memberClubCountry { get; init; }
    public required HarfBuzzText clubDescription { get; init; }
    public required ImageCropController imageCropper { get; init; }
    public required SceneObject camera { get; init; }
    public required SceneObject settings { get; init; }

    /// <summary>
    /// The country whose flag was last asked for, as the club gives it, before lowering. It starts
    /// empty, which matches no country that gets as far as the comparison in ShowCountry.
    /// </summary>
    string shownCountry = "";

    static Group? Club => UniduxWrapper.State.GetState<ClubsState>().currentGroup;

    public static SceneObject Build()
    {
        // Both anchors lie on the bottom right corner of the club picture, so the badge stays
        // there whatever the size of the picture. The offset moves it inwards by a third of its
        // own size: 64 / 3 is about 21 units to the left and up.
        var camera = new SceneObject("Camera")
        {
            Transform =
            {
                AnchorMin = new(1, 0),
                AnchorMax = new(1, 0),
                Size = new(CameraSize),
                AnchoredPosition = new(-CameraSize / 3, CameraSize / 3),
            },
            Components =
            {
                new RoundedImage
                {
                    // The disc takes no rays, so it does not catch taps meant for the club picture
                    // under it, where the button is.
                    Color = Theme.Reef,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                    TakesRays = false,
                },
            },
            Children = { new Icon("camera", Theme.BrassLight, 36) },
        };
        var settings = new IconButton("ClubMenu", "menu") { Clicked = { InClubScene.ToggleActionsMenu } };
        // The description may be as wide as the canvas less the screen margin and the inner
        // padding on both sides. Its panel below uses the same Theme.Space.Inside as padding, so
        // the two have to change together.
        var card = new ClubOverviewPanelNew
        {
            clubLogo = new(LogoSize),
            clubName = Theme.Headline1.Label(Theme.BrassLight),
            membersText = new() { Term = "clubs.players" },
            levelText = new() { Term = "inclub.level_info.level" },
            levelIcon = new(LevelSize),
            clubType = new("type-open"),
            memberClubCountry = new()
            {
                Color = SkiaSharp.SKColors.Transparent,
                KeepsProportions = true,
                TakesRays = false,
            },
            clubDescription = new()
            {
                FontSize = Theme.Body1.Size,
                Color = Theme.Ivory,
                MaxWidth = Theme.CanvasWidth - 2 * (Theme.Space.ScreenMargin + Theme.Space.Inside),
                TakesRays = false,
            },
            imageCropper = new(),
            camera = camera,
            settings = settings,
        };
        // As a child of the picture the badge moves with it, and its anchors refer to the
        // picture's edges.
        card.clubLogo.Children.Add(camera);
        card.clubLogo.Component.avatarImage.TakesRays = true;
        card.clubLogo.Components.Add(new Button { Target = card.clubLogo.Component.avatarImage, Clicked = { card.ChangeClubAvatar } });
        var level = ClubFact.Line(12, card.levelIcon, Text("LevelText", Theme.Body1, card.levelText));
        // The transparent image gives the whole line a surface for rays, so a tap in the gap
        // between mark and text also reaches the button added next.
        level.Components.Add(new Image { Color = SkiaSharp.SKColors.Transparent });
        level.Components.Add(new Button { Clicked = { InClubLBHelper.OpenClubLevelPopUp } });
        return new Column("Overview", Theme.Space.BetweenBlocks)
        {
            ExpandsWidth = true,
            Components = { card, card.imageCropper },
            Children =
            {
                new Row("Head", Theme.Space.BetweenBlocks)
                {
                    Children =
                    {
                        card.clubLogo,
                        new Column("Texts", 12, Alignment.MiddleLeft)
                        {
                            ExpandsWidth = true,
                            Grows = true,
                            Children =
                            {
                                new Words("Name", card.clubName, atStart: true),
                                level,
                                ClubFact.Line(
                                    Theme.Space.BetweenBlocks,
                                    Text("Members", Theme.Body2, card.membersText),
                                    card.clubType,
                                    new Artwork("Country", card.memberClubCountry, FlagSize)
                                ),
                            },
                        },
                        settings,
                    },
                },
                new Column("Description")
                {
                    Padding = new(Theme.Space.Inside, Theme.Space.BetweenBlocks),
                    ExpandsWidth = true,
                    Components = { Theme.Row.Image(Theme.Radius.Panel) },
                    Children = { new SceneObject("Text") { Components = { card.clubDescription, new Upright() } } },
                },
            },
        };
    }

    /// <summary>
    /// Writes the whole card from the current state, and can be called as often as needed. Without
    /// an open club or a signed-in player it returns before the first change, so the card keeps its
    /// former content.
    /// </summary>
    public void UpdateClubOverviewPanel()
    {
        if (Club is not { } club || SignedIn.User is not { } player)
            return;
        var (isMember, size) = (ClubsHelper.IsMember(club, player), ClubsHelper.GetClubMembersSize(club));
        // The badge is a sign for the creator alone; hiding it does not take the button off the
        // picture. The menu button is for all members.
        camera.SetActive(ClubsHelper.IsCreator(club, player));
        settings.SetActive(isMember);
        ShowCountry(club.country ?? "");
        // Count and the VALUE parameter have to carry the same number, so both are set from one
        // reading of the size.
        membersText.Count = size;
        membersText.SetParameter("VALUE", size.ToString(CultureInfo.InvariantCulture));
        levelText.SetParameter("LEVEL", club.level.ToString(CultureInfo.InvariantCulture));
        levelIcon.Component.UpdateLevel(club, discrete: true);
        clubLogo.Component.UpdateClubAvatar(club.avatar);
        // The name first goes through FixToAvailableEmojis and is then fitted into NameRoom, so
        // the width is judged on the text that is really shown. A null name counts as empty.
        RunTimeTextFixer.FixShortened(
            clubName,
            StringHelpers.FixToAvailableEmojis(club.name ?? ""),
            NameRoom,
            Theme.Headline1.Size,
            Theme.Title3.Size
        );
        // The parent is the panel with the background and the padding. Hiding the text alone would
        // leave an empty box, and another object put between the two in Build would break this
        // step.
        clubDescription.Object.Parent!.SetActive(!string.IsNullOrEmpty(club.description));
        WrittenText.Show(clubDescription, club.description);
        var type = ClubFact.TypeOf(club);
        clubType.Show(ClubFact.IconOfType(type), "clubs.type." + type);
    }

    /// <summary>Nothing happens for those who are no members.</summary>
    public void ChangeClubAvatar()
    {
        // Club, player and membership are checked at the tap and not when the card was filled,
        // since each of them can have changed in between.
        if (Club is { } club && SignedIn.User is { } player && ClubsHelper.IsMember(club, player))
            ClubAvatarChange.Begin(club, imageCropper);
    }

    /// <summary>
    /// Shows or hides the flag and loads it when the country differs from the last one. For "DE",
    /// "DE" the second call loads nothing; for "DE", "", "DE" the image is hidden and then shown
    /// again without loading, because shownCountry stays "DE".
    /// </summary>
    void ShowCountry(string country)
    {
        // Comes before the early return, so visibility is right even when no flag has to be
        // loaded.
        memberClubCountry.Object.SetActive(country != "");
        if (country == "" || country == shownCountry)
            return;
        shownCountry = country;
        ImageLoader.LoadSpriteToTarget(
            UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.GetCountryFlag(country.ToLowerInvariant()),
            memberClubCountry
        );
    }

    /// <summary>
    /// The text component is passed in and not made here, so the card keeps a reference through
    /// which it can set parameters later.
    /// </summary>
    static SceneObject Text(string name, TypeStyle type, LocalizedText text) =>
        new Words(name, type, Theme.Mist, wraps: true) { Component = text };
}
