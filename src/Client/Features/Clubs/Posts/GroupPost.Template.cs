/*
 * Builds the scene objects of a post card and ties them to the GroupPost component that fills
 * them. Build gives the feed version and Make(showFullText: true) the one for a post's own screen.
 * Both have the same tree; the flag only disables the comment button here, and the rest of the
 * class reads it to decide what to show and which clicks to take.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

sealed partial class GroupPost : IRow<GroupAnnouncement>
{
    /// <summary>
    /// The text wraps at the canvas width less the screen margin and the inset on both sides. Inset
    /// is also the card's padding in Make, so the text keeps fitting when it changes.
    /// </summary>
    const float PictureSize = 92,
        RankSize = 44,
        WayHeight = 88,
        Inset = 28,
        TextWidth = Theme.CanvasWidth - 2 * (Theme.Space.ScreenMargin + Inset);

    public static SceneObject Build() => Make(showFullText: false);

    public static SceneObject Make(bool showFullText)
    {
        var paper = Theme.Panel.Image(Theme.Radius.Panel);
        // These are kept in variables because each is needed more than once: as a child in the
        // tree, and as a field, or the source of one, that UpdatePost changes later.
        var (rank, pin, pinSign) = (
            new Icon(null, SkiaSharp.SKColors.White, RankSize, "Rank"),
            Way("Pin", "pin"),
            new Icon("pin", Theme.BrassLight, name: "Pinned")
        );
        // Only the pin button gets a term. Its wording switches between pin and unpin through
        // pinText, while the like and comment buttons get a text with a number from UpdatePost.
        pin.Term = "inclub.posts.pin";
        var post = new GroupPost
        {
            avatar = new(PictureSize),
            login = new(Theme.Title3, alignment: Alignment.MiddleLeft),
            rank = rank.Image,
            date = Theme.Caption1.Label(Theme.Mist, alignment: TextAlignment.MiddleLeft),
            content = new()
            {
                FontSize = Theme.Body1.Size,
                Color = Theme.Ivory,
                LinkColor = Theme.BrassLight,
                MaxWidth = TextWidth,
            },
            likeButton = Way("Like", "heart"),
            commentButton = Way("Comment", "comment"),
            deleteButton = Way("Delete", "remove"),
            pinButton = pin,
            pinText = pin.Component.label!.Object.Get<LocalizedText>()!,
            pinSign = pinSign,
            paper = paper,
            showFullText = showFullText,
        };
        // On the post's own screen this button is just a counter, since the reader is already
        // where it leads. WhenCreated gives it no handler there either.
        post.commentButton.Interactable = !showFullText;
        return new Column("Post", Theme.Space.BetweenTargets)
        {
            Padding = new(Inset),
            ExpandsWidth = true,
            Components =
            {
                paper,
                new ContentFitter { Height = Fit.Preferred },
                post,
            },
            Children =
            {
                new Row("PostBy", Theme.Space.BetweenTargets)
                {
                    Children =
                    {
                        post.avatar,
                        new Column("Texts", 4)
                        {
                            ExpandsWidth = true,
                            Grows = true,
                            Children =
                            {
                                new Row("Author", 12) { Children = { post.login, rank } },
                                new Words("Date", post.date, atStart: true),
                            },
                        },
                        pinSign,
                    },
                },
                new SceneObject("PostTextMessage") { Components = { post.content, new Upright() } },
                new Row("PostActions", 8)
                {
                    Children =
                    {
                        post.likeButton,
                        post.commentButton,
                        new SceneObject("Room") { Components = { new LayoutElement { FlexibleWidth = 1 } } },
                        post.pinButton,
                        post.deleteButton,
                    },
                },
            },
        };
    }

    /// <summary>
    /// Writes the text every time, so a row given a different post doesn't keep the old words.
    /// PostView calls UpdatePost itself, to leave the text out after its first render.
    /// </summary>
    public void Show(GroupAnnouncement item) => UpdatePost(item, updateText: true);

    static GenericButton Way(string name, string icon) =>
        new(name)
        {
            Surface = new(SkiaSharp.SKColors.Transparent, Theme.Mist),
            Icon = icon,
            IconSize = Theme.IconSize.Small,
            Type = Theme.ButtonS,
            Height = WayHeight,
            Padding = new(12, 0),
            Spacing = 12,
        };
}
