using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ChangeProfileCoverPopup>("ChangeProfileCoverPopup")]

namespace Quorzel;

/// <summary>The player's covers, and the one that everybody has. More than fit are scrolled.</summary>
sealed class ChangeProfileCoverPopup : Component, ITemplate
{
    const int Columns = 2,
        MostRows = 3,
        BetweenPresses = 500;
    const float Gap = Theme.Space.BetweenTargets;

    public required SceneObject Covers { get; init; }
    public required LayoutElement Room { get; init; }
    public required SceneObject Loading { get; init; }
    public required DesignButton SaveButton { get; init; }

    readonly List<ProfileCoverPanel> panels = [];
    List<UserItem> owned = [];
    UserItem? selectedCover,
        currentCover;
    bool hasChosen,
        changedCover;
    float timeSpent;

    public static SceneObject Build()
    {
        var (loading, save, room) = (
            new LoadingStar(),
            new DesignButton("Save") { Term = "user_profile.covers.choose" },
            new LayoutElement { LayoutPriority = 2 }
        );
        var covers = new SceneObject("Covers")
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            Components =
            {
                ReadingGrid.Of(Columns, new(ProfileCoverPanel.Width, ProfileCoverPanel.Height), Gap),
                new ContentFitter { Height = Fit.Preferred },
            },
        };
        var popup = new ChangeProfileCoverPopup
        {
            Covers = covers,
            Room = room,
            Loading = loading,
            SaveButton = save,
        };
        return new PopupPanel("ChangeCover", "camera")
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("user_profile.covers.title"),
                PopupPanel.Line("Explanation", "user_profile.covers.explanation", Theme.Body2, Theme.Mist),
                new("View")
                {
                    Components =
                    {
                        room,
                        new Image { Color = SkiaSharp.SKColors.Transparent },
                        new RectangleMask(),
                        new ScrollView { Content = covers.Transform, Horizontal = false },
                    },
                    Children = { covers, loading },
                },
                save,
            },
        };
    }

    protected override void WhenStarted()
    {
        EventsManager.Throttle(SaveButton.Component.buttonRef!, Save, BetweenPresses);
        ShowRoom(1);
        RenderSaveButton();
        StoreActions.GetMyItems(null, onFailure: () =>
        {
            if (this != null && panels is [])
                Close();
        });
        UniduxWrapper.Follow(
            this,
            state => state.GetState<StoreState>().myItems,
            items =>
            {
                if (items is not null && !hasChosen)
                    Render(items);
            }
        );
    }

    protected override void Step() => timeSpent += Time.Delta;

    protected override void WhenDestroyed() => QuorzelHandlers.VarduneLog(new CoverProfileEvent(changedCover, timeSpent));

    void Render(List<UserItem> items)
    {
        var covers = items.FindAll(item => item.applies_on == ItemsHelpers.AppliesOn.ProfileCover);
        // What is fetched is mostly what was known.
        if (panels is not [] && covers.Select(Shown).SequenceEqual(owned.Select(Shown)))
            return;
        Loading.SetActive(false);
        panels.ForEach(panel => panel.Object.DestroyNow());
        panels.Clear();
        owned = covers.ConvertAll(cover => cover.Clone());
        currentCover = selectedCover = covers.Find(cover => cover.active);
        var usual = Add(null);
        usual.Render(SignedIn.User?.default_profile_cover, active: currentCover is null);
        foreach (var cover in covers)
            Add(cover).Render(cover, cover.active);
        ShowRoom(Math.Min(MostRows, (panels.Count + Columns - 1) / Columns));
        RenderSaveButton();

        static (long, bool) Shown(UserItem cover) => (cover.id, cover.active);
    }

    ProfileCoverPanel Add(UserItem? cover)
    {
        var panel = ProfileCoverPanel.Create(Covers);
        panels.Add(panel);
        panel.Toggle.ValueChanged.AddListener(isOn =>
        {
            hasChosen = true;
            if (isOn)
            {
                OnPanelSelected(panel);
                selectedCover = cover;
            }
            RenderSaveButton();
        });
        return panel;
    }

    void OnPanelSelected(ProfileCoverPanel chosen)
    {
        foreach (var panel in panels.Where(panel => panel != chosen))
            panel.Toggle.SetSilently(false);
    }

    void RenderSaveButton() =>
        SaveButton.Component.SetDisableState(!panels.Exists(panel => panel.Toggle.IsOn) || selectedCover?.id == currentCover?.id);

    void Save()
    {
        // Told of the one that is worn, the store takes it off.
        if ((selectedCover ?? currentCover) is not { } changed)
            return;
        changedCover = selectedCover is not null;
        StoreActions.ActivateItem(changed);
        StoreActions.ActivateItems(null);
        Close();
    }

    void ShowRoom(int rows) => Room.Height = rows * (ProfileCoverPanel.Height + Gap) - Gap;

    void Close() => PopupsScheduler.Dismiss(PopupsScheduler.GetPopupAround(Object)?.ID ?? "");
}
