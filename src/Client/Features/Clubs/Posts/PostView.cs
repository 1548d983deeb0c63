/*
 * Shows the club's current post with its comments and a field to write one. WhenEnabled subscribes
 * Render to the clubs state; Render finds the post by currentPost, updates the card and lets
 * ShowComments match the rows to the comments. Sending and loading more only call ClubsActions, so
 * the list changes when Render sees new state and not before. Rows are kept by comment id, so a
 * render builds only those that are new.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.PostView>("Scenes/ClubPost")]

namespace Quorzel;

/// <summary>The screen of one post, with all that was said to it.</summary>
sealed class PostView : Component, ITemplate
{
    /// <summary>
    /// Only a post with more comments than this can offer the more button. It doesn't limit how
    /// many ShowComments draws.
    /// </summary>
    const int MostAtFirst = 5;
    const double UntilLaidOut = 0.5;

    public required GroupPost post { get; init; }
    public required SceneObject list { get; init; }
    public required SceneObject noComments { get; init; }
    public required InputField input { get; init; }
    public required ScrollView scroll { get; init; }
    public required GenericButton moreButton { get; init; }

    /// <summary>
    /// The rows on screen by comment id. ShowComments adds to and removes from this and the scene
    /// together, so the two stay in step.
    /// </summary>
    readonly Dictionary<long, GroupPostComment> comments = [];
    /// <summary>
    /// The post last rendered. While it is null nothing can be sent or fetched, and the next Render
    /// still has to write the text.
    /// </summary>
    GroupAnnouncement? an;
    bool isUnavailable;

    public static SceneObject Build()
    {
        var (card, list, empty) = (
            GroupPost.Make(showFullText: true),
            Column("CommentsListCSF"),
            new NothingHere("comment", "inclub.comments.none").Object
        );
        var more = new GenericButton("MoreComments")
        {
            Surface = new(SkiaSharp.SKColors.Transparent, Theme.BrassLight),
            Type = Theme.ButtonS,
            Term = "inclub.comments.more",
            Height = 88,
        };
        // Anchored along the top edge with its pivot there and fitted to its preferred height, so
        // it grows downwards as comments come in.
        var content = Column("Content");
        (content.Transform.AnchorMin, content.Transform.AnchorMax, content.Transform.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        content.Components.Add(new ContentFitter { Height = Fit.Preferred });
        foreach (var part in new SceneObject[] { card, more, list, empty })
            content.Children.Add(part);
        var send = new IconButton("SendComment", "send") { Surface = new(SkiaSharp.SKColors.Transparent, Theme.BrassLight) };
        var input = new InputField("WriteComment")
        {
            Term = "inclub.comments.write",
            IsFirst = true,
            End = send,
        };
        var view = new PostView
        {
            post = card.Get<GroupPost>()!,
            list = list,
            noComments = empty,
            input = input,
            moreButton = more,
            scroll = new() { Content = content.Transform, Horizontal = false },
        };
        send.Clicked.Add(view.OnSendPress);
        return new("ClubPost")
        {
            Components = { view },
            Children =
            {
                new ScreenFrame("Panel")
                {
                    Content =
                    {
                        new SceneObject("Comments")
                        {
                            // The comments take the height that the input field leaves, and the
                            // mask hides what scrolls out of it.
                            Components =
                            {
                                new Image { Color = SkiaSharp.SKColors.Transparent },
                                new RectangleMask(),
                                new LayoutElement { FlexibleHeight = 1 },
                                view.scroll,
                            },
                            Children = { content },
                        },
                        input,
                    },
                },
            },
        };
    }

    public void OnSendPress()
    {
        if (an is { } shown && input.Component.Text.Trim() != "")
            ClubsActions.WriteComment(input.Component.Text, shown.id);
        // Emptied after every press, so blanks are dropped too and a second press has nothing to
        // send.
        input.Component.Text = "";
    }

    public void ViewMoreComments()
    {
        if (an is { } shown)
            ClubsActions.FetchAllComments(shown.id);
    }

    /// <summary>Told once; the screen stays as it is.</summary>
    public void PostUnavailable()
    {
        if (isUnavailable)
            return;
        isUnavailable = true;
        PopupsScheduler.Show(new BasePopup("post_unavailable") { Header = I18n.T("error"), Message = I18n.T("inclub.post_unavailable") });
    }

    protected override void WhenCreated() => moreButton.Component.OnClick(ViewMoreComments);

    protected override void WhenEnabled()
    {
        // Submitting the field does the same as the send button, which Build wires to OnSendPress.
        Listen(input.Component.Submitted, _ => OnSendPress());
        UniduxWrapper.Subscribe(this, [ClubsReducer.name], Render, useTakeUntilDisable: true);
    }

    protected override void WhenStarted() => UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetCurrentTab("PostsTab"));

    void Render(State state)
    {
        var clubs = state.GetState<ClubsState>();
        // Fails alike when no club is open, when its posts are missing and when the id isn't among
        // them, for instance after the post was deleted.
        if (clubs.currentGroup?.group_announcements?.Find(known => known.id == clubs.currentPost) is not { } found)
        {
            foreach (var part in new[] { post.Object, moreButton.Object, noComments })
                part.SetActive(false);
            PostUnavailable();
            return;
        }
        post.Object.SetActive(true);
        // Must come before an is set: the null marks the first successful render, the only one
        // that writes the text. Later ones refresh the likes, counts and date.
        post.UpdatePost(found, updateText: an is null);
        an = found;
        var isOpen = clubs.currentGroup.has_comments;
        input.Component.Interactable = isOpen;
        if (!isOpen)
            input.Component.Placeholder!.Get<Label>()!.Text = "Club must be level 2 or higher for comments";
        // Goes by the post's own count and not by the loaded list, so a post with 3 comments, none
        // of them loaded yet, isn't called empty.
        noComments.SetActive(isOpen && found.num_comments == 0);
        // ShowComments takes its row order from this list, oldest first. A missing list counts as
        // empty and clears the rows.
        if (isOpen)
            ShowComments([.. (found.comments ?? []).OrderBy(comment => comment.created_at)]);
        // With 12 comments and 5 loaded the button shows; once all 12 are loaded it goes. With 5
        // in all it stays hidden.
        moreButton.Object.SetActive(isOpen && found.num_comments > MostAtFirst && (found.comments?.Count ?? 0) < found.num_comments);
    }

    void ShowComments(List<GroupComment> now)
    {
        // Taken before the rows change, for the scroll check at the end. With no rows yet, hadSome
        // is false and the first fill doesn't scroll.
        var (hadSome, newest) = (comments.Count > 0, comments.Keys.DefaultIfEmpty().Max());
        // ToList makes a copy, so the loop doesn't walk the dictionary it removes from.
        foreach (var gone in comments.Keys.Except(now.Select(comment => comment.id)).ToList())
        {
            if (comments.Remove(gone, out var row))
                row.Object.Destroy();
        }
        foreach (var (i, comment) in now.Index())
        {
            // A known comment keeps its row as it was first filled; only its place is set again.
            if (!comments.TryGetValue(comment.id, out var row))
            {
                var made = GroupPostComment.Build();
                list.Children.Add(made);
                comments[comment.id] = row = made.Get<GroupPostComment>()!;
                row.UpdateComment(comment);
            }
            // New rows are added at the end of the list, so older comments loaded later need
            // moving: with 7 and 8 shown, 5 and 6 arrive last and go to places 0 and 1.
            row.Object.SiblingIndex = i;
        }
        // Scrolls for a newer comment but not for older ones being loaded: with 7 and 8 shown, 9
        // scrolls and 5 doesn't. This relies on ids growing with time. The delay lets the new row
        // be laid out first.
        if (hadSome && now.Exists(comment => comment.id > newest))
            CallLater(() => scroll.VerticalPosition = 0, UntilLaidOut);
    }

    static SceneObject Column(string name) => new Column(name, Theme.Space.BetweenTargets) { ExpandsWidth = true };
}
