/*
 * Fills a post card from a GroupAnnouncement and turns its clicks into club actions. WhenCreated
 * wires the buttons, UpdatePost stores the post and refreshes the card, and the handlers act on
 * the post stored at the time of the click. They don't redraw anything themselves: a new like or
 * pin shows when UpdatePost is called again.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

namespace Quorzel;

/// <summary>A post of the open club: shortened in a feed, and whole on a screen of its own.</summary>
sealed partial class GroupPost : Component, IClickHandler
{
    const int MostLines = 2,
        MostLetters = 100;
    const string More = " ...";

    public required PlayerPicture avatar { get; init; }
    public required PlayerName login { get; init; }
    public required Image rank { get; init; }
    public required Label date { get; init; }
    public required HarfBuzzText content { get; init; }
    public required GenericButton likeButton { get; init; }
    public required GenericButton commentButton { get; init; }
    public required GenericButton deleteButton { get; init; }
    public required GenericButton pinButton { get; init; }
    public required LocalizedText pinText { get; init; }
    public required SceneObject pinSign { get; init; }
    public required RoundedImage paper { get; init; }

    /// <summary>On the screen of a single post.</summary>
    public required bool showFullText { get; init; }

    /// <summary>
    /// The post last given to UpdatePost. While it is null, the button handlers do nothing.
    /// </summary>
    GroupAnnouncement? ann;

    static Group? Club => UniduxWrapper.State.GetState<ClubsState>().currentGroup;

    /// <summary>What a feed shows of a text.</summary>
    public static string Shorten(string text)
    {
        var lines = text.Split('\n');
        // Lines are checked before length, and a text cut here isn't measured again: "a\nb\nc"
        // becomes "a\nb ...", however long a and b are.
        if (lines.Length > MostLines)
            return string.Join('\n', lines.Take(MostLines)) + More;
        // A text of exactly 100 letters stays whole; from 101 on, Start is asked for 97 and More
        // follows.
        return text.Length > MostLetters ? StringHelpers.Start(text, MostLetters - 3) + More : text;
    }

    /// <param name="updateText">Off for a post whose text is there already.</param>
    public void UpdatePost(GroupAnnouncement post, bool updateText)
    {
        // The like state and the buttons depend on who is looking, so without a signed-in user
        // nothing is drawn and ann keeps its earlier value.
        if (SignedIn.User is not { } player)
            return;
        ann = post;
        if (post.user is { } author)
        {
            avatar.Component.SetUser(author);
            login.Component.SetUser(author, ItemsHelpers.DARK_BACKGROUND);
            rank.Sprite = ClubRoles.PictureOf(ClubsHelper.GetGroupUser(Club, author.id)?.member_type);
            // The icon hides when there is no picture for the author's role, so no blank square is
            // left beside the name.
            rank.Object.SetActive(rank.Sprite != null);
        }
        ShowWays(post, player);
        if (updateText)
        {
            WrittenText.Show(content, showFullText ? post.content ?? "" : Shorten(post.content ?? ""));
            // Must follow Show, because it looks for links in the text that content now holds.
            content.RendersLinks = showFullText && DeepLinking.HasALink(content.Text);
        }
        date.Text = TimeAgo.TimeAgoFrom(post.created_at);
        // The heart comes from the list of likes, but the number below from num_likes, a separate
        // field of the post.
        var isLiked = LikeOf(post, player) is not null;
        likeButton.Icon = isLiked ? "heart-full" : "heart";
        likeButton.Component.label!.Color = likeButton.IconColor = isLiked ? DesignConsts.YELLOW : DesignConsts.LIGHT_GRAY;
        likeButton.Text = Count("inclub.posts.likes", post.num_likes);
        commentButton.Text = Count("inclub.posts.comments", post.num_comments);
    }

    public void OnLikePress()
    {
        if (ann is not { } post || SignedIn.User is not { } player)
            return;
        // The button works both ways. Taking a like back needs the id of the player's own like as
        // well as the post's.
        if (LikeOf(post, player) is { } like)
            ClubsActions.UnLikePost(post.id, like.id);
        else
            ClubsActions.LikePost(post.id);
    }

    public void DeletePost()
    {
        if (ann is not { } post)
            return;
        if (ClubsHelper.Can(ClubsHelper.DELETE_ANNOUCEMENT))
            Confirmation.AskToDestroy(
                "delete_club_post",
                "clubs.posts.delete_post",
                "clubs.posts.delete_post_confirm",
                ("yes", () => ClubsActions.DeletePost(post)),
                ("cancel", null)
            );
        else
            CommonPopupsHelper.ShowNoPermissionsPopup();
    }

    public void PinPost()
    {
        if (ann is { } post)
            ClubsActions.UpdatePost(post, new JObject { ["pinned"] = !post.pinned });
    }

    /// <summary>Opens the post with all that was said to it.</summary>
    public void OnClick()
    {
        if (ann is not { } post || Club is not { group_announcements: not null })
            return;
        // Must be set before the scene changes, because PostView finds its post by this id among
        // the club's announcements. That is also why a club without that list stops the click
        // above.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateCurrentPost(post.id));
        OurSceneManager.GoToScene("ClubPost");
    }

    /// <summary>In a feed the text leads to the post; there its links work.</summary>
    public void OnPointerClick(PointerEvent pointer)
    {
        if (!showFullText)
            OnClick();
        else if (content.LinkAt(Camera.ScreenToWorld(pointer.Position)) is { } link && DeepLinking.IsAUrlMessage(link))
            DeepLinking.GoTo(link);
    }

    protected override void WhenCreated()
    {
        likeButton.Component.OnClick(OnLikePress);
        // With the full text only the like button is wired: Make has disabled the comment button,
        // and ShowWays hides the other two.
        if (showFullText)
            return;
        commentButton.Component.OnClick(OnClick);
        deleteButton.Component.OnClick(DeletePost);
        pinButton.Component.OnClick(PinPost);
    }

    void ShowWays(GroupAnnouncement post, User player)
    {
        var club = Club;
        var mayPin = !showFullText && ClubsHelper.IsCreator(club, player);
        // Keeps the player from pinning a second post: with A pinned, A offers to unpin and B
        // offers nothing. A missing club or list counts as nothing pinned, since null is not true.
        var isOnlyPin = post.pinned || club?.group_announcements?.Exists(other => other.pinned) != true;
        // In a feed the creator may delete any post, an admin only their own.
        deleteButton.Object.SetActive(mayPin || (!showFullText && ClubsHelper.IsAdmin(club, player) && SignedIn.Is(post.user)));
        pinButton.Object.SetActive(mayPin && isOnlyPin);
        pinText.Term = post.pinned ? "inclub.posts.unpin" : "inclub.posts.pin";
        // The outline on the next line reads ActiveSelf, so the sign has to be switched first.
        pinSign.SetActive(!showFullText && post.pinned);
        (paper.OutlineColor, paper.OutlineWidth) = pinSign.ActiveSelf ? (Theme.Brass, 4) : (Theme.Line, Theme.Hairline);
    }

    static GroupLike? LikeOf(GroupAnnouncement post, User player) => post.likes?.Find(like => like.user_id == player.id);

    static string Count(string term, int number)
    {
        var count = number.ToString(CultureInfo.InvariantCulture);
        // Arabic puts the number first, "(3) term"; other languages get "term (3)".
        return I18n.CurrentFamilyLanguage() == "ar" ? $"({count}) {I18n.T(term)}" : $"{I18n.T(term)} ({count})";
    }
}
