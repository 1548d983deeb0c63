using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

[assembly: Template<Quorzel.Store.PreviewFontColor>(Quorzel.Models.PreviewPopupPath.FontColor)]

namespace Quorzel.Store;

/// <summary>A message in the colour that is for sale.</summary>
sealed class PreviewFontColor : ItemPreview, ITemplate
{
    const float BubbleWidth = 640,
        PictureSize = 110;

    public required Label text { get; init; }
    public required AvatarNewUI avatar { get; init; }

    public static SceneObject Build()
    {
        var (text, picture) = (Theme.Title3.Label(SKColors.Black), new PlayerPicture(PictureSize));
        picture.Pressed = static () => { };
        return new Row("FontColorPreview", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Components =
            {
                new PreviewFontColor { text = text, avatar = picture.Component },
                new RoundedImage { Gradient = new(Theme.Reef, Theme.Night), Radius = Theme.Radius.Panel },
            },
            Children =
            {
                picture,
                new Column("Bubble")
                {
                    Padding = new(Theme.Space.Inside),
                    ExpandsWidth = true,
                    Components =
                    {
                        new RoundedImage { Color = Theme.Ivory, Radius = Theme.Radius.Button },
                        new LayoutElement { PreferredWidth = BubbleWidth },
                    },
                    Children = { new SceneObject("Text") { Components = { text } } },
                },
            },
        };
    }

    public override void Show(Item item)
    {
        text.Text = I18n.T("store.popups.preview_item.font_color_text");
        var colour = ItemsHelpers.GetChatColor(item);
        // White could not be read on the bubble.
        text.Color = colour.WithAlpha(byte.MaxValue) == SKColors.White ? DesignConsts.BLACK : colour;
        if (SignedIn.User is { } me)
            avatar.SetUser(me);
    }
}
