using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The posts of the player's club, the pinned one first, in a list that keeps only the cards in view.</summary>
sealed class ClubPostsEntry : Component
{
    const double ToFirst = 0.5;

    public required ClubPostsRenderer adapter { get; init; }

    List<GroupAnnouncement>? known;
    string shown = "";

    public static SceneObject Build()
    {
        var renderer = new ClubPostsRenderer();
        return new Column("ClubPosts", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                new ClubPostsEntry { adapter = renderer },
                new ClubPostsNews(),
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children =
            {
                ClubPostsWays.Build(),
                new ListView("Posts", renderer)
                {
                    Component = { IsLoading = true },
                    Empty = new NothingHere("post", "inclub.posts.none"),
                    Pulled = { ClubsActions.FetchPosts },
                },
            },
        };
    }

    /// <summary>Posts change in place, so what is seen of them is compared.</summary>
    public static string Describe(IEnumerable<GroupAnnouncement> posts) =>
        string.Join('|', posts.Select(post => $"{post.id} {post.num_likes} {post.likes?.Count} {post.num_comments} {post.pinned}"));

    protected override void WhenEnabled()
    {
        UniduxWrapper.Subscribe(
            this,
            [ClubsReducer.name],
            state =>
            {
                if (state.GetState<ClubsState>().currentGroup?.group_announcements is not { } posts)
                    return;
                var now = Describe(posts);
                if (now == shown && known == posts)
                    return;
                (known, shown) = (posts, now);
                Refill(ClubPostsTab.InOrder(posts));
            },
            useTakeUntilDisable: true
        );
    }

    /// <summary>What the player has pressed last says where he wants to be. Whoever reads on below is left there.</summary>
    void Refill(List<GroupAnnouncement> posts)
    {
        var old = adapter.Data.Select(post => post.id).ToHashSet();
        var staysBelow =
            adapter.VisibleRows is [{ ItemIndex: > 0 }, ..] && !posts.Exists(post => !old.Contains(post.id) && SignedIn.Is(post.user));
        adapter.Data.Update(posts, post => post.id);
        adapter.ChangeItems(0, posts.Count);
        if (posts.Count == 0)
            return;
        if (Selection.Current is { Name: "Pin" })
            adapter.SmoothScrollTo(0, ToFirst);
        else if (!staysBelow && Selection.Current is not { Name: "Like" })
            adapter.ScrollTo(0);
    }
}

/// <summary>Nobody tells of new posts, so as long as they are on display they are asked for again.</summary>
sealed class ClubPostsNews : Component
{
    const double Pause = 30;

    protected override void WhenEnabled() => StartRoutine(Ask());

    static IEnumerator<Wait> Ask()
    {
        ClubsActions.FetchPosts();
        while (true)
        {
            yield return Wait.UnscaledSeconds(Pause);
            ClubsActions.FetchPosts(isSilent: true);
        }
    }
}

sealed class ClubPostsRenderer : RecyclingList<ListParameters, GroupAnnouncementViewsHolder>
{
    public ClubPostsRenderer()
    {
        Data = new(this);
        Parameters.Template = GroupPost.Build();
    }

    public ListData<GroupAnnouncement> Data { get; }

    protected override void UpdateViewsHolder(GroupAnnouncementViewsHolder holder) =>
        holder.Card.UpdatePost(Data[holder.ItemIndex], updateText: true);
}

sealed class GroupAnnouncementViewsHolder : RowHolder
{
    public GroupPost Card { get; private set; } = null!;

    protected override void CollectViews() => Card = Root.Get<GroupPost>()!;
}
