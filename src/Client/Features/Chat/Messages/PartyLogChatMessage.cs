using Quorzel.Interface;
using Quorzel.Models;

[assembly: Quorzel.Entry<Quorzel.Shared.UI.Chat.PartyLogMessages>]

namespace Quorzel.Shared.UI.Chat;

sealed class PartyLogMessages() : MessageKind<PartyLogChatMessage>("party_log");

/// <summary>What has happened in a party, said by nobody.</summary>
sealed class PartyLogChatMessage : MessageRow, ITemplate
{
    const float Above = 24,
        Height = 100;

    public required HarfBuzzText text { get; init; }

    public static SceneObject Build()
    {
        var text = MessageFrame.Words(Theme.Caption1, Theme.Mist);
        text.Alignment = TextAlignment.TopCenter;
        return new Column("PartyLog", alignment: Alignment.MiddleCenter)
        {
            Transform = { Size = new(0, Height) },
            Padding = new(0, 0, Above, 0),
            Components =
            {
                new ContentFitter { Height = Fit.Preferred },
                new PartyLogChatMessage { text = text },
            },
            Children =
            {
                new SceneObject("Pill")
                {
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Dusk,
                            Radius = Theme.Radius.Button,
                            TakesRays = false,
                        },
                        new VerticalGroup { Padding = new(Theme.Space.Inside, 12) },
                    },
                    Children = { new SceneObject("Text") { Components = { text } } },
                },
            },
        };
    }

    public override void Render(ChatMessage currentChatMessage, ChatMessage? previousChatMessage)
    {
        text.Text = currentChatMessage.bubble_data?.party_log?.FormatAction(false) ?? "";
        text.BeginsAtRight = I18n.IsCurrentLangRTL();
    }
}
