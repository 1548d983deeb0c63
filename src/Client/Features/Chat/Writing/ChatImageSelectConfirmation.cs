using Quorzel.Helpers;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.Shared.UI.Chat.ChatImageSelectConfirmation>("ChatImageSelectConfirmation")]

namespace Quorzel.Shared.UI.Chat;

sealed class ImageToSend
{
    public Texture Picture { get; set; } = null!;
    public byte[] Content { get; set; } = [];
    public MediaMessageMetadata Leave { get; set; } = null!;
}

/// <summary>Asks whether the chosen picture is the right one, and sends it.</summary>
sealed class ChatImageSelectConfirmation : PopupRenderer<ImageToSend>, ITemplate
{
    const string PopupId = "chat_image_select_confirmation";
    const int Quality = 25;
    const float Height = 640;

    ImageToSend sent = null!;

    /// <summary>Whoever closes it meanwhile has thought better of it.</summary>
    bool isClosed;

    public required Image image { get; init; }
    public required Label size { get; init; }
    public required DesignButton submitBtn { get; init; }

    public static SceneObject Build()
    {
        var confirmation = new ChatImageSelectConfirmation
        {
            image = new() { KeepsProportions = true },
            size = Theme.Body2.Label(Theme.Mist),
            submitBtn = new DesignButton("Submit") { Term = "chat.send" },
        };
        confirmation.submitBtn.Clicked.Add(confirmation.Submit);
        return new PopupPanel("ChatImageSelectConfirmation", null)
        {
            Components = { confirmation },
            Children =
            {
                PopupPanel.Header("chat.send_this_picture"),
                new SceneObject("Picture")
                {
                    Components =
                    {
                        confirmation.image,
                        new LayoutElement { PreferredHeight = Height },
                    },
                },
                new SceneObject("Size") { Components = { confirmation.size } },
                PopupPanel.Buttons(
                    confirmation.submitBtn,
                    new DesignButton("Cancel")
                    {
                        Term = "cancel",
                        Style = ButtonStyle.Outline,
                        Clicked = { Close },
                    }
                ),
            },
        };
    }

    /// <param name="mostBytes">What the server takes.</param>
    public static void Show(Texture picture, int mostBytes)
    {
        using var data = picture.Image.Encode(SKEncodedImageFormat.Jpeg, Quality);
        if (UniduxWrapper.State.GetState<ChatState>().mediaMessageMetadata is not { } leave)
            return;
        if (data.Size > mostBytes)
        {
            PhotoUploadHelper.PhotoExceedLimitsPopUp(mostBytes / 1024, "KB");
            return;
        }
        PopupsScheduler.Show(
            new BasePopup<ImageToSend>(PopupId)
            {
                TemplatePath = "ChatImageSelectConfirmation",
                Parameters = new()
                {
                    Picture = picture,
                    Content = data.ToArray(),
                    Leave = leave,
                },
            }
        );
    }

    public override void OnPopupLoaded(ImageToSend parameters)
    {
        sent = parameters;
        image.Sprite = new Sprite(parameters.Picture);
        size.Text = $"{(parameters.Content.Length / 1024f).Grouped()} KB";
    }

    public override void OnPopupDismissed() => isClosed = true;

    static void Close() => PopupsScheduler.Dismiss(PopupId);

    void Submit()
    {
        submitBtn.Component.SetDisableState(true);
        ChatActions
            .UploadChatMedia(sent.Leave.url!, sent.Content, ChatHelper.IMAGE_CONTENT_TYPE, answer =>
            {
                if (isClosed)
                    return;
                Close();
                if (answer is not { StatusCode: 200 } || sent.Leave is not { object_key: { } key, channel_id: { } channel })
                    CommonPopupsHelper.ShowSomethingWentWrongPopup();
                else
                    ChatActions.SendMessage(key, ChatHelper.GetChatKey(channel), ChatHelper.GetChatTarget(channel), ChatMessageType.IMAGE);
            })
            .Forget();
    }
}
