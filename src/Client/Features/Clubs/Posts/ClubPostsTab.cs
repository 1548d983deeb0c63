using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ClubPostsTab>("Clubs/PostsTab")]

namespace Quorzel;

/// <summary>The older feed: a card for each post, which stays for as long as the post does.</summary>
sealed class ClubPostsTab : Component, ITemplate
{
    const float PulledFar = 160;
    const double LongestWait = 5;

    public required ScrollView scroll { get; init; }
    public required SceneObject container { get; init; }
    public required SceneObject loading { get; init; }

    readonly Dictionary<long, GroupPost> cards = [];
    string shown = "";
    bool isPulled;

    public static SceneObject Build()
    {
        var container = new Column("Content", Theme.Space.BetweenTargets)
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
        var tab = new ClubPostsTab
        {
            container = container,
            loading = new LoadingStar { Object = { ActiveSelf = false } },
            scroll = new() { Content = container.Transform, Horizontal = false },
        };
        return new Column("ClubPosts", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                tab,
                new ClubPostsNews(),
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children =
            {
                ClubPostsWays.Build(),
                new SceneObject("Posts")
                {
                    Components =
                    {
                        new Image { Color = SkiaSharp.SKColors.Transparent },
                        new RectangleMask(),
                        new LayoutElement { FlexibleHeight = 1 },
                        tab.scroll,
                    },
                    Children = { container, tab.loading },
                },
            },
        };
    }

    public static void OnCreatePress()
    {
        if (ClubsHelper.Can(ClubsHelper.ADD_ANNOUNCEMENT))
            PopupsScheduler.Show(new BasePopup("create_club_post") { TemplatePath = "Clubs/CreatePostPopup" });
        else
            CommonPopupsHelper.ShowNoPermissionsPopup();
    }

    public static void OpenRulesScene() => PopupsScheduler.Show(new BasePopup("club_rules") { TemplatePath = "Clubs/ClubRules" });

    /// <summary>Pinned ones first, then the newest.</summary>
    public static List<GroupAnnouncement> InOrder(IEnumerable<GroupAnnouncement> posts) =>
        [.. posts.OrderByDescending(post => post.pinned).ThenByDescending(post => post.created_at)];

    public void SetLoadingOff() => loading.SetActive(false);

    protected override void WhenEnabled()
    {
        Listen(scroll.Moved, _ => OnDrag());
        Listen(scroll.DragEnded, OnPointerUp);
        UniduxWrapper.Subscribe(
            this,
            [ClubsReducer.name],
            state =>
            {
                if (
                    state.GetState<ClubsState>().currentGroup?.group_announcements is { } posts
                    && ClubPostsEntry.Describe(posts) is var now
                    && now != shown
                )
                {
                    shown = now;
                    RenderPosts(InOrder(posts));
                }
            },
            useTakeUntilDisable: true
        );
    }

    protected override void WhenDisabled() => SetLoadingOff();

    void OnDrag()
    {
        if (!scroll.IsDragging || -scroll.Pulled.Y < PulledFar)
            return;
        isPulled = true;
        loading.SetActive(true);
        CancelCalls(SetLoadingOff);
        CallLater(SetLoadingOff, LongestWait);
    }

    void OnPointerUp()
    {
        if (isPulled)
            ClubsActions.FetchPosts();
        isPulled = false;
    }

    /// <summary>Cards of posts that are gone show those that have come.</summary>
    void RenderPosts(List<GroupAnnouncement> posts)
    {
        SetLoadingOff();
        var (first, free) = (
            container.Children.Count == 0 ? null : container.Children[0],
            new Queue<long>(cards.Keys.Except(posts.Select(post => post.id)))
        );
        for (var i = 0; i < posts.Count; i++)
        {
            var isNew = !cards.TryGetValue(posts[i].id, out var card);
            if (isNew)
                cards[posts[i].id] = card = free.TryDequeue(out var gone) && cards.Remove(gone, out var reused) ? reused : AddCard();
            card!.Object.SiblingIndex = i;
            card.UpdatePost(posts[i], updateText: isNew);
        }
        while (free.TryDequeue(out var gone))
        {
            if (cards.Remove(gone, out var card))
                card.Object.Destroy();
        }
        if (first is not null && first != container.Children[0])
            scroll.VerticalPosition = 1;
    }

    GroupPost AddCard()
    {
        var card = GroupPost.Build();
        container.Children.Add(card);
        return card.Get<GroupPost>()!;
    }
}

/// <summary>Above the posts: a line that leads to the form for a new one, and the club's rules.</summary>
sealed class ClubPostsWays : Component
{
    const float PictureSize = 72;

    public required SceneObject create { get; init; }
    public required PlayerPicture me { get; init; }

    public static SceneObject Build()
    {
        var me = new PlayerPicture(PictureSize);
        var create = new ListRow("CreatePost")
        {
            Start = me,
            Term = "inclub.posts.say",
            End = { new Icon("edit", Theme.BrassLight) },
            Clicked = { ClubPostsTab.OnCreatePress },
        };
        create.Title.Color = Theme.Mist;
        var rules = new GenericButton("Rules")
        {
            Surface = Theme.Row,
            Icon = "rules",
            Term = "inclub.rules",
            Type = Theme.ButtonS,
            Height = ListRow.OneLine,
            Padding = new(Theme.Space.BetweenBlocks, 0),
            Clicked = { ClubPostsTab.OpenRulesScene },
        };
        return new Row("Ways", Theme.Space.BetweenTargets, Alignment.MiddleRight)
        {
            Components =
            {
                new ClubPostsWays { create = create, me = me },
            },
            Children = { create, rules },
        };
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(
            this,
            [ClubsReducer.name],
            state =>
            {
                if (SignedIn.User is not { } player)
                    return;
                create.SetActive(ClubsHelper.CanPostAnnouncement(state.GetState<ClubsState>().currentGroup, player));
                me.Component.SetUser(player);
            },
            useTakeUntilDisable: true
        );
}
