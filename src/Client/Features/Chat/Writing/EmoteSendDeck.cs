using Quorzel.Chat;
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;

[assembly: Template<Quorzel.Shared.UI.Chat.EmoteSendDeck>(ChatEmotesHelper.EmoteSendDeckPath)]

namespace Quorzel.Shared.UI.Chat;

/// <summary>All emotes of the player in one popup, which the older line to write opens.</summary>
sealed class EmoteSendDeck : Component, ITemplate
{
    const int Columns = 3;
    const float Height = 900;

    public required ItemList<string, ChatEmoteItemUI> emotes { get; init; }

    public static SceneObject Build()
    {
        var emotes = new ItemList<string, ChatEmoteItemUI>();
        emotes.Parameters.Columns = Columns;
        return new PopupPanel("SendEmotesPopup", null)
        {
            Components = { new EmoteSendDeck { emotes = emotes } },
            Children =
            {
                PopupPanel.Header("chat.send_emote"),
                new ListView("Emotes", emotes)
                {
                    Components =
                    {
                        new LayoutElement { PreferredHeight = Height, LayoutPriority = 2 },
                    },
                },
            },
        };
    }

    protected override void WhenEnabled() => emotes.Data.Update(EmotesHelper.MyEmotesNames, name => name);
}

/// <summary>An emote that moves when it is pressed, and the button that sends it.</summary>
sealed class ChatEmoteItemUI : Component, IRow<string>
{
    const float Size = 180,
        Height = 320;

    public required EmotePicture emote { get; init; }
    public required GenericButton emoteButton { get; init; }
    public required DesignButton sendButton { get; init; }

    public static SceneObject Build()
    {
        var emote = new EmotePicture(Size);
        var face = new GenericButton("Preview")
        {
            Surface = new(SkiaSharp.SKColors.Transparent, Theme.Ivory),
            Height = Size,
            Children = { emote },
        };
        var send = new DesignButton("Send") { Term = "chat.send", Size = ButtonSize.Small };
        return new Column("Emote", Theme.Space.BetweenTargets)
        {
            Transform = { Size = new(0, Height) },
            Padding = new(Theme.Space.BetweenTargets),
            ExpandsWidth = true,
            Components =
            {
                Theme.Row.Image(Theme.Radius.Button),
                new ChatEmoteItemUI
                {
                    emote = emote,
                    emoteButton = face,
                    sendButton = send,
                },
            },
            Children = { face, send },
        };
    }

    public void Show(string name)
    {
        emote.Component.Show(name);
        emoteButton.Component.OnClick(emote.Component.Play);
        sendButton.Component.SetOnClick(
            new(() =>
            {
                ChatActions.SendEmote(name);
                ChatEmotesHelper.CloseSendEmotesPopup();
            })
        );
    }
}
