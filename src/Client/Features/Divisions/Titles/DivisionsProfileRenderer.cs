/*
 * Shows a player's division titles as a carousel with a card for each game, and on request a list
 * of the best ones. Show passes the profile on, and OnPopupLoaded keeps it in `shown` and has
 * Render build cards, list and carousel. Changing pages goes through PageChanged, which sets the
 * arrows and may bring up the hint about pinning. On one's own profile a card's pin leads to
 * PinProfile, which on success updates the profile, tells the caller and repaints the pins.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Divisions.DivisionsProfileRenderer>("Prefabs/Popups/Divisions/DivisionsProfile")]

namespace Quorzel.Divisions;

public sealed class DivisionsProfilePopupParameters : ProfilePopupParameters
{
    public DivisionsProfile Profile { get; set; } = new();
    public Action<DivisionTitle>? DivisionsCallback { get; set; }
}

/// <summary>A player's titles, a card for each game. One's own may be pinned to the profile.</summary>
sealed class DivisionsProfileRenderer : PopupRenderer<DivisionsProfilePopupParameters>, ITemplate
{
    const float Width = 1000,
        BesideBest = 420;
    /// <summary>
    /// Counted over all openings, as the number is kept in storage. It grows from 0 to 5, and at 5
    /// the check fails for good.
    /// </summary>
    const int MostHints = 5;

    /// <summary>
    /// In the order of the carousel's pages, so a page index is also an index into this list.
    /// </summary>
    readonly List<DivisionsProfileBox> divisionsProfileBoxes = [];
    /// <summary>
    /// Replaced on loading, before anything reads it; pins, hints and reports all go by it.
    /// </summary>
    DivisionsProfilePopupParameters shown = new();
    Swiper carousel = null!;
    /// <summary>
    /// Limits the hint to one for each opening of the popup.
    /// </summary>
    bool isPinToolTipShowed;

    public required SceneObject Cards { get; init; }
    public required GenericButton leftArrow { get; init; }
    public required GenericButton rightArrow { get; init; }
    public required GenericButton showListButton { get; init; }
    public required SceneObject bestTitles { get; init; }
    public required SceneObject contentList { get; init; }

    public static SceneObject Build()
    {
        var best = new Column("Titles", Theme.Space.Step) { ExpandsWidth = true };
        // The height of a card is reserved here because the carousel is added later, in Render.
        var popup = new DivisionsProfileRenderer
        {
            Cards = new Column("Cards")
            {
                ExpandsWidth = true,
                Components = { new LayoutElement { MinHeight = DivisionsProfileBox.Height } },
            },
            leftArrow = new IconButton("Before", "arrow-left"),
            rightArrow = new IconButton("Next", "arrow-right"),
            showListButton = new("ShowList")
            {
                Surface = Theme.Row,
                Type = Theme.ButtonM,
                Term = "divisions.titles.all_best",
                Height = Theme.Space.TouchTarget,
                Width = 560,
            },
            bestTitles = new ScrollingPart("Best", BesideBest) { Content = { best }, Object = { ActiveSelf = false } },
            contentList = best,
        };
        return new PopupPanel("DivisionsProfile", "trophy", Width)
        {
            Components = { popup },
            Group =
            {
                Padding = new(Theme.Space.BetweenBlocks, Theme.Space.BetweenBlocks, 112, Theme.Space.Inside),
                Spacing = Theme.Space.BetweenBlocks,
            },
            Children =
            {
                popup.Cards,
                new Row("Ways", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
                {
                    Children = { popup.leftArrow, popup.showListButton, popup.rightArrow },
                },
                popup.bestTitles,
            },
        };
    }

    /// <summary>
    /// The profile is one's own if the id is that of the signed-in user. With nobody signed in
    /// there is nothing to match, so the cards get no pins.
    /// </summary>
    public static void Show(long id, DivisionsProfile profile, Action<DivisionTitle>? callback) =>
        PopupsScheduler.Show(
            new BasePopup<DivisionsProfilePopupParameters>("divisions_profile")
            {
                TemplatePath = "Prefabs/Popups/Divisions/DivisionsProfile",
                Parameters = new()
                {
                    IsMyProfile = id == SignedIn.User?.id,
                    Id = id,
                    Profile = profile,
                    DivisionsCallback = callback,
                },
            }
        );

    public override void OnPopupLoaded(DivisionsProfilePopupParameters parameters)
    {
        // Has to come first, since Report and Render read `shown`.
        shown = parameters;
        Report("open_divisions_profile");
        Render(parameters.Profile.divisions_titles ?? []);
        leftArrow.Component.OnClick(() => carousel.Component.PreviousTicket());
        rightArrow.Component.OnClick(() => carousel.Component.NextTicket());
        showListButton.Component.OnClick(ToggleList);
    }

    void Render(Dictionary<string, GameMdouleDivisionTitle> titles)
    {
        foreach (var (game, entry) in titles)
        {
            // The lambda holds the game of this round of the loop. Somebody else's profile passes
            // null, which hides the pin.
            var card = DivisionsProfileBox.Build(entry, game, shown.IsMyProfile ? () => PinProfile(game) : null);
            var box = card.Get<DivisionsProfileBox>()!;
            box.HandlePinButton(shown.Profile.selected_game_module);
            divisionsProfileBoxes.Add(box);
            if (entry.best_division is { } best)
                contentList.Children.Add(DivisionsProfileBox.Earlier("Title", null, best));
        }
        // The list is offered on upright screens, and there only if at least one game has a best
        // title.
        showListButton.Object.SetActive(!OurSceneManager.InLandScapeScene() && contentList.Children.Count > 0);
        carousel = new Swiper(
            "Titles",
            DivisionsProfileBox.Width,
            DivisionsProfileBox.Height,
            [.. divisionsProfileBoxes.Select(box => box.Object)]
        );
        // Shared with the handlers below. Page changes during the first layout still see false, so
        // they set the arrows but do not use up a hint.
        var isLaidOut = false;
        carousel.Component.OnInitialized(() =>
        {
            // Opens on the pinned game. FindIndex gives -1 if none of the cards matches, and Max
            // turns that into the first page.
            carousel.Component.ChangeContent(
                Math.Max(0, divisionsProfileBoxes.FindIndex(box => box.gameModule == shown.Profile.selected_game_module))
            );
            isLaidOut = true;
        });
        // The flag is read at the moment of each change. Both handlers have to be in place before
        // the carousel is added below, or the first layout would pass them by.
        carousel.Component.OnChange(index => PageChanged(index, isLaidOut));
        // It lays itself out at once.
        Cards.Children.Add(carousel);
    }

    void PageChanged(int index, bool isLaidOut)
    {
        // With three cards, page 0 blocks the left arrow, page 2 the right one, and page 1
        // neither.
        leftArrow.Interactable = index > 0;
        rightArrow.Interactable = index < divisionsProfileBoxes.Count - 1;
        var box = divisionsProfileBoxes[index];
        // The hint is kept for a page that was turned to after the layout, on one's own profile,
        // and for a game that is not pinned already.
        if (!isLaidOut || isPinToolTipShowed || !CanShowPinToolTip() || box.gameModule == shown.Profile.selected_game_module)
            return;
        isPinToolTipShowed = true;
        StorageHelper.ES3_Save(StorageHelper.DivisionsPinToolTip, StorageHelper.ES3_Load(StorageHelper.DivisionsPinToolTip, 0) + 1);
        box.tooltip.Component.Render();
    }

    bool CanShowPinToolTip() => shown.IsMyProfile && StorageHelper.ES3_Load(StorageHelper.DivisionsPinToolTip, 0) < MostHints;

    void ToggleList()
    {
        // Cards with arrows and the list take turns. The button that calls this stays visible, as
        // it is also the way back.
        var opens = !bestTitles.ActiveSelf;
        bestTitles.SetActive(opens);
        foreach (var part in (ReadOnlySpan<SceneObject>)[Cards, leftArrow, rightArrow])
            part.SetActive(!opens);
        if (opens)
            Report("open_divisions_profile_list");
    }

    void PinProfile(string gameModule)
    {
        // The old choice is kept, because the callback overwrites it before the report needs it.
        var (profile, before) = (shown.Profile, shown.Profile.selected_game_module);
        if (gameModule == before)
            return;
        // The callback changes the profile, tells the caller and reports before it looks at the
        // popup, so those steps also happen if the popup has been closed meanwhile.
        DivisionsActions.PinProfile(gameModule, () =>
        {
            profile.selected_game_module = gameModule;
            // A game without a title of now is pinned all the same, but the caller is not told.
            if (profile.divisions_titles![gameModule].active_division is { } title)
                shown.DivisionsCallback?.Invoke(title);
            QuorzelHandlers.VarduneLog(
                new DivisionsEvent("pin_divisions_profile") { prev_pin_title = Write(before), new_pin_title = Write(gameModule) }
            );
            // From here on the popup's own objects are touched, which needs it to be still there.
            if (this == null)
                return;
            foreach (var box in divisionsProfileBoxes)
                box.HandlePinButton(gameModule);
            var pinned = divisionsProfileBoxes.Find(box => box.gameModule == gameModule)!;
            // The toast appears at the height of the pin, with X set to 0.
            ToastMessage.ShowDynamicToast(I18n.TFixer("divisions.toast.pin"), pinned.pinButton.Transform.Position with { X = 0 });
        });

        // A dictionary does not take null as a key, so a missing earlier choice is looked up as an
        // empty name. A game that is not found is written as a null value.
        string Write(string? game) => Json.Write(profile.divisions_titles!.GetValueOrDefault(game ?? ""));
    }

    void Report(string name) =>
        QuorzelHandlers.VarduneLog(new DivisionsEvent(name) { is_my_profile = shown.IsMyProfile, player_profile_id = shown.Id });
}
