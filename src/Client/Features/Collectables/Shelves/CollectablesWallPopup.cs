/*
 * Shows a player's collections in a scrolling popup, cut into shelves of three. Build makes the
 * panel and passes the parts that change later to the renderer. OnPopupLoaded stores the
 * parameters, sets the form and follows the collectables state, whose changes lead to
 * LoadCollectables. The first answer with collections puts up the shelves, and later ones refresh
 * them in place. The number of shelves put up also decides about the loading sign and the message
 * that there is nothing.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Collectables.CollectablesWallPopup>("CollectablesWall")]

namespace Quorzel.Collectables;

public sealed class CollectablesWallPopupParameters
{
    public long UserId { get; set; }

    /// <summary>It stands inside a profile.</summary>
    public bool CompactView { get; set; }
    public Action<SceneObject>? ShowAction { get; set; }
    public Action? DismissAction { get; set; }
}

/// <summary>All that a player has collected, on shelves of three.</summary>
sealed class CollectablesWallPopup : PopupRenderer<CollectablesWallPopupParameters>, ITemplate
{
    const int OnShelf = 3;
    const string Screen = "CollectableItems";
    const float CompactHeight = 900;

    static float Height => UprightCanvas.Between(1000, 1240);

    public required PopupPanel Panel { get; init; }
    public required LayoutElement Room { get; init; }
    public required SceneObject Header { get; init; }
    public required SceneObject ShelvesHolder { get; init; }
    public required SceneObject NoActiveCollectablesMsg { get; init; }
    public required SceneObject LoadingCircle { get; init; }
    public required GenericButton CollectablesSceneBtn { get; init; }
    public required GenericButton BannerBtn { get; init; }

    /// <summary>
    /// Empty until the first answer with collections, which is how the other methods tell a first
    /// load from a refresh.
    /// </summary>
    readonly List<CollectablesShelf> loadedShelfs = [];
    long userId;
    Action? dismissAction;

    public static SceneObject Build()
    {
        // Fixed to the top edge at full width with its pivot at the top, so the column grows
        // downward as shelves come in, and the fitter takes its height from them. The scroll view
        // needs that height to know how far it can move.
        var holder = new Column("Shelves", Theme.Space.Inside)
        {
            Transform =
            {
                AnchorMin = new(0, 1),
                AnchorMax = new(1, 1),
                Pivot = new(0.5f, 1),
            },
            ExpandsWidth = true,
            Components = { new ContentFitter { Height = Fit.Preferred } },
        };
        var (room, loading) = (new LayoutElement { PreferredHeight = Height }, new LoadingStar { Object = { ActiveSelf = false } });
        var nothing = new NothingHere("shelf", "profile.collectables.none") { Object = { ActiveSelf = false } };
        var view = new SceneObject("View")
        {
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                new RectangleMask(),
                new ScrollView { Content = holder.Transform, Horizontal = false },
                room,
            },
            Children = { holder, loading, nothing },
        };
        var (header, panel) = (PopupPanel.Header("profile.collectables"), new PopupPanel("Wall", "shelf"));
        var banner = new GenericButton("Banner")
        {
            Surface = Theme.Row,
            Icon = "info",
            Type = Theme.Body2_Bold,
            Term = "profile.collectables.banner",
            Object = { ActiveSelf = false },
            Clicked = { ProfileCollectables.OpenInfoUrl },
        };
        var scene = new GenericButton("CollectablesScene") { Surface = Theme.Buttons.Green, Term = "profile.collectables.to_scene" };
        foreach (var part in (SceneObject[])[header, banner, view, scene])
            panel.Children.Add(part);
        panel.Components.Add(
            new CollectablesWallPopup
            {
                Panel = panel,
                Room = room,
                Header = header,
                ShelvesHolder = holder,
                NoActiveCollectablesMsg = nothing,
                LoadingCircle = loading,
                CollectablesSceneBtn = scene,
                BannerBtn = banner,
            }
        );
        return panel;
    }

    public override void OnPopupLoaded(CollectablesWallPopupParameters parameters)
    {
        // The opener gets the popup's object before the layout is set. The dismiss action is kept
        // in a field because OnPopupDismissed receives no parameters.
        parameters.ShowAction?.Invoke(Object);
        (userId, dismissAction) = (parameters.UserId, parameters.DismissAction);
        CollectablesSceneBtn.Object.SetActive(!parameters.CompactView);
        CollectablesSceneBtn.Clicked.Add(() => OurSceneManager.GoToScene(Screen));
        BannerBtn.Object.SetActive(SignedIn.Settings is { enable_collectables_wall_banner: true });
        // Landscape scenes get a lower wall too, but there it is not inside a page, so header and
        // close button stay.
        if (parameters.CompactView || OurSceneManager.InLandScapeScene())
            ConfigureAsCompactView(parameters.CompactView);
        // Following through the question turns several changes in one frame into a single request.
        new CollectablesQuestion(this, LoadCollectables).Follow();
    }

    public override void OnPopupDismissed() => dismissAction?.Invoke();

    /// <param name="isInside">The page around it has the close button.</param>
    void ConfigureAsCompactView(bool isInside)
    {
        // Inside a page the room is 900 - 120 = 780 high. Standing alone it is 900 - 260 = 640,
        // since the header is shown as well.
        Room.PreferredHeight = isInside ? CompactHeight - 120 : CompactHeight - 260;
        Header.SetActive(!isInside);
        Panel.Corner.SetActive(!isInside);
    }

    void LoadCollectables()
    {
        // Shown only while no shelf is up, so a refresh does not cover collections that can
        // already be seen.
        LoadingCircle.SetActive(loadedShelfs.Count == 0);
        // With -1 no page size is sent, and the server decides how many come.
        PlayerProfileActions.LoadCollectablesOf(userId, -1, found =>
        {
            // The answer may arrive after the popup has gone, when its parts must no longer be
            // touched.
            if (this == null)
                return;
            LoadingCircle.SetActive(false);
            // A failed request gives null and is treated like an empty list: shelves already up
            // stay, and without any the message appears.
            UpdateLoadedCollectables(found ?? []);
            NoActiveCollectablesMsg.SetActive(loadedShelfs.Count == 0);
        });
    }

    /// <summary>Shelves are put up once.</summary>
    void UpdateLoadedCollectables(ItemCollection[] collectables)
    {
        // Read before the loop, because the count rises with the first shelf added; tested inside,
        // it would stop after one shelf.
        var isFirst = loadedShelfs.Count == 0;
        // Seven collections make chunks of 3, 3 and 1, with the indexes 0, 1 and 2. In a refresh,
        // a chunk whose index has no shelf is skipped.
        foreach (var (index, three) in collectables.Chunk(OnShelf).Index())
        {
            if (isFirst)
            {
                loadedShelfs.Add(new());
                ShelvesHolder.Children.Add(loadedShelfs[index]);
            }
            loadedShelfs.ElementAtOrDefault(index)?.Init(three, userId, profileShelf: false);
        }
    }
}
