using Quorzel.Interface;

[assembly: Template<Quorzel.Shared.UI.Chat.ChatImagePreview>("ChatImagePreview")]

namespace Quorzel.Shared.UI.Chat;

/// <summary>A picture of a conversation, as large as the screen allows.</summary>
sealed class ChatImagePreview : Component, ITemplate
{
    public const string popupID = "chat_image_preview";

    const float Margin = 40,
        Above = 180;

    public required Image image { get; init; }
    public required SceneObject imageSkeleton { get; init; }

    public static SceneObject Build()
    {
        var image = new Image { KeepsProportions = true };
        var picture = new SceneObject("Picture") { ActiveSelf = false, Components = { image } };
        var loading = new LoadingStar();
        picture.Transform.Fill();
        (picture.Transform.OffsetMin, picture.Transform.OffsetMax) = (new(Margin), new(-Margin, -Above));
        var preview = new SceneObject("ChatImagePreview")
        {
            Components =
            {
                new ChatImagePreview { image = image, imageSkeleton = loading.Object },
            },
            Children =
            {
                loading,
                picture,
                new IconButton("CloseButton", "close")
                {
                    Transform =
                    {
                        AnchorMin = new(1),
                        AnchorMax = new(1),
                        Pivot = new(1),
                        AnchoredPosition = new(-Margin),
                    },
                },
            },
        };
        preview.Transform.Fill();
        return preview;
    }

    protected override void WhenEnabled() =>
        Listen(ChatEventsManager.GetEvent<string?>(ChatEventsManager.EventName.ShowImagePreview), ShowImagePreview);

    void ShowImagePreview(string? url) => ImageLoader.LoadSprite(url, sprite =>
        {
            if (this == null)
                return;
            image.Sprite = sprite;
            image.Object.SetActive(true);
            imageSkeleton.SetActive(false);
        });
}
