/*
 * Builds and fills the row of one comment, and has it deleted once the player confirms. PostView
 * calls Build and then UpdateComment for each comment it has no row for yet; UpdateComment also
 * stores the comment for a later deletion. The row never removes itself: PostView destroys it when
 * the comment is gone from the state.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

namespace Quorzel;

/// <summary>What somebody has said to a post.</summary>
sealed class GroupPostComment : Component
{
    /// <summary>
    /// TextWidth is a fixed wrap width. It doesn't follow the two sizes beside it or the paddings
    /// in Build, so look at it again when those change.
    /// </summary>
    const float PictureSize = 72,
        DeleteSize = 72,
        TextWidth = 776;

    public required PlayerPicture avatar { get; init; }
    public required PlayerName login { get; init; }
    public required Label date { get; init; }
    public required HarfBuzzText content { get; init; }
    public required IconButton deleteButton { get; init; }

    /// <summary>
    /// Set by UpdateComment and read by DeleteComment, which does nothing while it is null.
    /// </summary>
    GroupComment? cmnt;

    public static SceneObject Build()
    {
        // The component is made before the tree, so that the tree can place the same objects its
        // fields hold and UpdateComment changes what is on screen.
        var comment = new GroupPostComment
        {
            avatar = new(PictureSize),
            login = new(Theme.Body2_Bold, alignment: Alignment.MiddleLeft),
            date = Theme.Caption2.Label(Theme.Mist, alignment: TextAlignment.MiddleLeft),
            content = new()
            {
                FontSize = Theme.Body2.Size,
                Color = Theme.Ivory,
                MaxWidth = TextWidth,
                TakesRays = false,
            },
            deleteButton = new("DeleteComment", "close")
            {
                Surface = new(SkiaSharp.SKColors.Transparent, Theme.Mist),
                IconSize = 36,
                Width = DeleteSize,
                Height = DeleteSize,
            },
        };
        return new Row("Comment", Theme.Space.BetweenTargets, Alignment.UpperLeft)
        {
            Components = { comment },
            Children =
            {
                comment.avatar,
                new Column("Bubble", 4)
                {
                    Padding = new(Theme.Space.BetweenBlocks, 16),
                    ExpandsWidth = true,
                    Grows = true,
                    Components = { Theme.Row.Image(Theme.Radius.Button) },
                    Children =
                    {
                        new Row("Author", Theme.Space.BetweenTargets)
                        {
                            Children =
                            {
                                comment.login,
                                new Words("Date", comment.date, atStart: true) { Grows = true },
                            },
                        },
                        new SceneObject("Text") { Components = { comment.content, new Upright() } },
                    },
                },
                comment.deleteButton,
            },
        };
    }

    public void UpdateComment(GroupComment comment)
    {
        cmnt = comment;
        if (comment.user is { } author)
        {
            avatar.Component.SetUser(author);
            login.Component.SetUser(author, ItemsHelpers.DARK_BACKGROUND);
        }
        date.Text = TimeAgo.TimeAgoFrom(comment.created_at);
        WrittenText.Show(content, comment.content);
        // A comment without an author is asked about as id 0. This only decides whether the button
        // is offered; DeleteComment makes a check of its own.
        deleteButton.Object.SetActive(ClubsHelper.CanDeleteComment(comment.user?.id ?? 0));
    }

    /// <summary>
    /// Runs on an ordinary click of the delete button, whatever its name says, because WhenCreated
    /// wires it that way. Only the answer "yes" goes on to DeleteComment.
    /// </summary>
    public void OnLongPress() =>
        Confirmation.AskToDestroy(
            "delete_group_post_comment",
            "clubs.comments.delete_comment",
            "are_you_sure",
            ("yes", DeleteComment),
            ("cancel", null)
        );

    public void DeleteComment()
    {
        if (cmnt is not { } comment)
            return;
        // Checked after the confirmation, just before the request. A player without the right gets
        // a popup instead, and nothing is sent. The request needs the post's id along with the
        // comment's.
        if (ClubsHelper.Can(ClubsHelper.DELETE_COMMENT))
            ClubsActions.DeleteComment(comment.group_announcement_id, comment.id);
        else
            CommonPopupsHelper.ShowNoPermissionsPopup();
    }

    protected override void WhenCreated() => deleteButton.Component.OnClick(OnLongPress);
}
