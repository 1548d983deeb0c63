/*
 * Builds the older overview card of the open club and keeps it in step with the shared state.
 * Build creates the texts and pictures, hands them to the panel as its properties and stacks the
 * same objects in a column, so an update reaches what is on the card. Once enabled, the panel
 * subscribes to the clubs and settings state, and each change runs UpdateClubOverviewPanel, which
 * reads the current club and the signed-in player anew. Taps on the club picture start the avatar
 * change; the two buttons lead to the actions menu and to inviting people.
 */
using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

[assembly: Template<Quorzel.ClubOverviewPanel>("Clubs/OverviewPanelOlder")]

namespace Quorzel;

/// <summary>The older card of the open club: it also says how many active members the next level asks for.</summary>
sealed class ClubOverviewPanel : Component, ITemplate
{
    const float LogoSize = 220,
        StripHeight = 72,
        NameRoom = 900;

    public required ClubPicture clubLogo { get; init; }
    public required Label clubName { get; init; }
    public required ClubLevel levelFill { get; init; }
    public required LocalizedText levelUpdateText { get; init; }
    public required Label ActiveRatioText { get; init; }
    public required LocalizedText membersText { get; init; }
    public required ClubFact clubType { get; init; }
    public required Image clubCountry { get; init; }
    public required HarfBuzzText clubDescription { get; init; }
    public required SceneObject buttonsPanel { get; init; }
    public required ImageCropController imageCropper { get; init; }

    /// <summary>
    /// Read from the state at each call and not kept, so an update or a tap works with the club
    /// that is open at that moment, or with null when none is.
    /// </summary>
    static Group? Club => UniduxWrapper.State.GetState<ClubsState>().currentGroup;

    public static SceneObject Build()
    {
        // Lies over strip-0 in the card and is also the levelFillObject of levelFill, so the level
        // is drawn with the very image that is on the card.
        var fill = new Image { Sprite = Resources.Load<Sprite>("Clubs/Levels/strip-6"), TakesRays = false };
        var (update, members) = (new LocalizedText { Term = "inclub.clubinfo.levelupdate" }, new LocalizedText { Term = "clubs.players" });
        var (settings, share) = (
            new DesignButton("Settings") { Term = "inclub.menu", Clicked = { InClubScene.ToggleActionsMenu } },
            new DesignButton("Share") { Term = "inclub.invite", Clicked = { OnClubShareClick } }
        );
        var panel = new ClubOverviewPanel
        {
            clubLogo = new(LogoSize),
            clubName = Theme.Headline1.Label(Theme.BrassLight),
            levelFill = new() { levelFillObject = fill },
            levelUpdateText = update,
            ActiveRatioText = Theme.Title2.Label(Theme.Ivory),
            membersText = members,
            clubType = new("type-open"),
            clubCountry = new()
            {
                Color = SkiaSharp.SKColors.Transparent,
                KeepsProportions = true,
                TakesRays = false,
            },
            clubDescription = new()
            {
                FontSize = Theme.Body1.Size,
                Color = Theme.Ivory,
                MaxWidth = NameRoom,
                TakesRays = false,
            },
            buttonsPanel = PopupPanel.Buttons(settings, share),
            imageCropper = new(),
        };
        // The picture has to take rays, because the button added next has it as its target and
        // would otherwise get no taps.
        panel.clubLogo.Component.avatarImage.TakesRays = true;
        // Wired only after the panel exists, since the handler is a method of that instance.
        panel.clubLogo.Components.Add(new Button { Target = panel.clubLogo.Component.avatarImage, Clicked = { panel.ChangeClubAvatar } });
        var reached = new SceneObject("Fill") { Components = { fill, panel.levelFill } };
        reached.Transform.Fill();
        var strip = new SceneObject("AllLevels")
        {
            Components =
            {
                new Image { Sprite = Resources.Load<Sprite>("Clubs/Levels/strip-0"), TakesRays = false },
                new LayoutElement { Height = StripHeight },
                new ReadingSpace { TurnsTexts = false },
            },
            Children = { reached },
        };
        var card = new Column("Overview", Theme.Space.BetweenTargets) { ExpandsWidth = true, Components = { panel, panel.imageCropper } };
        // The order of this array is the order of the parts in the column.
        foreach (
            var part in new[]
            {
                InMiddle(panel.clubLogo),
                new Words("Name", panel.clubName),
                strip,
                new Words("Ratio", panel.ActiveRatioText),
                new Words("Update", Theme.Caption1, Theme.Mist, wraps: true) { Component = update },
                InMiddle(
                    ClubFact.Line(
                        Theme.Space.BetweenBlocks,
                        new Words("Members", Theme.Body2, Theme.Mist, wraps: true) { Component = members },
                        panel.clubType,
                        new Artwork("Country", panel.clubCountry, 56)
                    )
                ),
                new SceneObject("Description") { Components = { panel.clubDescription, new Upright() } },
                panel.buttonsPanel,
            }
        )
        {
            card.Children.Add(part);
        }
        return card;
    }

    public void UpdateClubOverviewPanel()
    {
        // Without an open club or a signed-in player nothing is touched, and the card keeps what
        // it showed before.
        if (Club is not { } club || SignedIn.User is not { } player)
            return;
        levelFill.UpdateLevel(club, discrete: false);
        levelUpdateText.Count = club.days_to_update_level;
        levelUpdateText.SetParameter("DAYS", club.days_to_update_level.ToString(CultureInfo.InvariantCulture));
        clubCountry.Object.SetActive(!string.IsNullOrEmpty(club.country));
        // The pattern rules out null as well as an empty code, so the lowering works on at least
        // one character: "DE" asks for the flag of "de". The line before has already hidden the
        // image for clubs without a country.
        if (club.country is { Length: > 0 } country)
            ImageLoader.LoadSpriteToTarget(
                UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.GetCountryFlag(country.ToLowerInvariant()),
                clubCountry
            );
        membersText.Count = ClubsHelper.GetClubMembersSize(club);
        membersText.SetParameter("VALUE", membersText.Count.ToString()!);
        clubLogo.Component.UpdateClubAvatar(club.avatar);
        RunTimeTextFixer.FixShortened(clubName, club.name ?? "", NameRoom);
        // Settings and sharing are for members, so both buttons go together when the player is not
        // one.
        buttonsPanel.SetActive(ClubsHelper.IsMember(club, player));
        clubDescription.Object.SetActive(!string.IsNullOrEmpty(club.description));
        WrittenText.Show(clubDescription, club.description);
        var type = ClubFact.TypeOf(club);
        clubType.Show(ClubFact.IconOfType(type), "clubs.type." + type);
        var progress = ClubsHelper.CalculateActiveMembers(club);
        // A target of -1 means that there is no ratio to show, so the text is emptied. Otherwise a
        // count of 7 and a target of 10 give "7/10".
        ActiveRatioText.Text = (int)progress["cmtTarget"]! == -1 ? "" : $"{progress["cmtCount"]}/{progress["cmtTarget"]}";
    }

    public void ChangeClubAvatar()
    {
        if (Club is { } club)
            ClubAvatarChange.Begin(club, imageCropper);
    }

    /// <summary>
    /// Static, so Build can name it as a handler before a panel exists. With no InClubScene
    /// instance the tap does nothing.
    /// </summary>
    public static void OnClubShareClick() => InClubScene.ins?.InvitePeople();

    /// <summary>
    /// Settings are listened to as well because the flags come from their constants. A new
    /// subscription is made at each enabling, so the old one has to end with the disabling, or one
    /// change would run several updates.
    /// </summary>
    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(this, ["Settings", ClubsReducer.name], _ => UpdateClubOverviewPanel(), useTakeUntilDisable: true);

    /// <summary>
    /// Wraps a part in a row of its own that centres it; the row takes the part's name, so "Logo"
    /// would give "LogoRow".
    /// </summary>
    static SceneObject InMiddle(SceneObject part) =>
        new(part.Name + "Row") { Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } }, Children = { part } };
}
