using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.Shared.UI.Chat.ImageMessages>]

namespace Quorzel.Shared.UI.Chat;

sealed class ImageMessages() : MessageKind<ImageChatMessage>("image");

sealed class ImageChatMessage : BaseChatMessage, ITemplate
{
    public required ImageChatMessageContent Picture { get; init; }

    public static SceneObject Build()
    {
        var frame = new MessageFrame("ImageMessage");
        var content = new ImageChatMessageContent
        {
            mediaImage = new() { Radius = 20, TakesRays = false },
            room = new(),
        };
        frame.Content.Add(new SceneObject("Picture") { Components = { content.mediaImage, content.room, content } });
        frame.Components.Add(new ImageChatMessage { Frame = frame, Picture = content });
        return frame;
    }

    protected override void RenderContent(ChatMessage message)
    {
        if (!message.IsDeleted())
            Picture.Render(message);
    }

    protected override void OnClick(PointerEvent pointer)
    {
        if (CurrentMessage is not { bubble_data.image.url: { } url } message || message.IsDeleted())
            return;
        PopupsScheduler.Show(
            new BasePopup(ChatImagePreview.popupID)
            {
                TemplatePath = "ChatImagePreview",
                OpenAnimation = new(),
                DismissAnimation = new(),
            }
        );
        ChatEventsManager.GetEvent<string?>(ChatEventsManager.EventName.ShowImagePreview).Raise(url);
    }
}

/// <summary>The small version of a picture that a player has sent.</summary>
sealed class ImageChatMessageContent : Component
{
    const float Width = 520,
        WaitingHeight = 390,
        LeastHeight = 200,
        MostHeight = 640;

    int request;

    public required RoundedImage mediaImage { get; init; }
    public required LayoutElement room { get; init; }

    public void Render(ChatMessage message)
    {
        var mine = ++request;
        Show(null);
        ImageLoader.LoadSprite(message.bubble_data?.image?.thumb_url, sprite =>
        {
            if (this != null && mine == request)
                Show(sprite);
        });
    }

    /// <summary>What is still under way is for nobody.</summary>
    protected override void WhenDisabled() => request++;

    void Show(Sprite? sprite)
    {
        (mediaImage.Sprite, mediaImage.Color) = (sprite, sprite == null ? Theme.Light.Row : SkiaSharp.SKColors.White);
        (room.PreferredWidth, room.PreferredHeight) = (Width, WaitingHeight);
        if (sprite == null)
            return;
        var proportion = sprite.Rect.Size.Y / sprite.Rect.Size.X;
        room.PreferredHeight = Math.Clamp(Width * proportion, LeastHeight, MostHeight);
        room.PreferredWidth = Math.Min(Width, room.PreferredHeight / proportion);
    }
}
