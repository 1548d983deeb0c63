using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;

[assembly: Quorzel.Entry<Quorzel.Shared.UI.Chat.BannerMessages>]
[assembly: Quorzel.Entry<Quorzel.Shared.UI.Chat.CTAMessages>]
[assembly: Quorzel.Entry<Quorzel.Shared.UI.Chat.RewardBundleMessages>]

namespace Quorzel.Shared.UI.Chat;

sealed class BannerMessages() : MessageKind<BannerChatMessage>("banner");

sealed class CTAMessages() : MessageKind<CTAChatMessage>("CTA");

sealed class RewardBundleMessages() : MessageKind<RewardBundleMessage>("reward_bundle");

/// <summary>Follows what the messages of the bot lead to.</summary>
static class BotLinks
{
    /// <param name="deepLink">Within the client; it comes before the other.</param>
    public static void OnDeepLinkClicked(string? deepLink, string? externalLink, string logName, string clickEventName, string? clickEvent)
    {
        var channel = UniduxWrapper.State.GetState<ChatState>().channelID ?? "";
        QuorzelHandlers.VarduneLog(
            new InterfaceEvent(
                new(
                    logName,
                    InterfaceEvent.ComponentType.Chat,
                    new()
                    {
                        [clickEventName] = clickEvent ?? "",
                        ["channel_id"] = channel,
                        ["chat_type"] = ChatHelper.GetChatKey(channel),
                    }
                )
            )
        );
        if (!string.IsNullOrEmpty(deepLink))
            DeepLinking.GoTo(deepLink);
        else if (!string.IsNullOrEmpty(externalLink))
            SystemBrowser.Open(externalLink);
    }
}

/// <summary>A picture that leads somewhere.</summary>
sealed class BannerChatMessage : BaseChatMessage, ITemplate
{
    /// <summary>The first message of a conversation leaves less room.</summary>
    const float FirstHeight = 330,
        Height = 400;

    public required RoundedImage bannerImage { get; init; }
    public required LayoutElement imageContainer { get; init; }

    public static SceneObject Build()
    {
        var frame = new MessageFrame("BannerMessage") { HasPaper = false };
        var (picture, room) = (
            new RoundedImage
            {
                Radius = Theme.Radius.Button,
                KeepsProportions = true,
                TakesRays = false,
            },
            new LayoutElement { PreferredWidth = MessageFrame.WidestCard }
        );
        frame.Content.Add(new SceneObject("Banner") { Components = { picture, room } });
        frame.Components.Add(
            new BannerChatMessage
            {
                Frame = frame,
                bannerImage = picture,
                imageContainer = room,
            }
        );
        return frame;
    }

    protected override void RenderContent(ChatMessage message)
    {
        imageContainer.PreferredHeight = PreviousMessage is null ? FirstHeight : Height;
        (bannerImage.Sprite, bannerImage.Color) = (null, Theme.Dusk);
        ImageLoader.LoadSprite(message.bubble_data?.banner?.image_url, sprite =>
        {
            if (this != null && CurrentMessage == message)
                (bannerImage.Sprite, bannerImage.Color) = (sprite, SkiaSharp.SKColors.White);
        });
    }

    protected override void OnClick(PointerEvent pointer)
    {
        if (CurrentMessage?.bubble_data?.banner is { } banner)
            BotLinks.OnDeepLinkClicked(banner.url, banner.external_url, "chat_banner_clicked", "banner_id", $"{banner.id}");
    }
}

/// <summary>A text with a button below it.</summary>
sealed class CTAChatMessage : BaseChatMessage, ITemplate
{
    public required HarfBuzzText message { get; init; }
    public required DesignButton cTABtn { get; init; }

    public static SceneObject Build()
    {
        var frame = new MessageFrame("CTAMessage");
        var (text, button) = (MessageFrame.Words(Theme.Body1, Theme.Ink), new DesignButton("CTA") { Size = ButtonSize.Medium });
        text.Alignment = TextAlignment.TopCenter;
        frame.Content.Add(new SceneObject("Text") { Components = { text } });
        frame.Content.Add(button);
        frame.Components.Add(
            new CTAChatMessage
            {
                Frame = frame,
                message = text,
                cTABtn = button,
            }
        );
        return frame;
    }

    protected override void RenderContent(ChatMessage shown)
    {
        var data = shown.bubble_data;
        message.Text = string.IsNullOrEmpty(data?.term) ? "" : I18n.T(data.term, applyRTL: false);
        message.Object.SetActive(message.Text != "");
        cTABtn.Component.SetText(I18n.T(data?.btn_term ?? ""));
        cTABtn.Component.SetOnClick(
            new(() => BotLinks.OnDeepLinkClicked(data?.deep_link, null, "chat_cta_btn_clicked", "cta_btn_link", data?.deep_link))
        );
    }
}

/// <summary>What the bot tells to be won or received.</summary>
sealed class RewardBundleMessage : BaseChatMessage, ITemplate
{
    const int Columns = 3;
    const float EmoteSize = 156;

    public required SceneObject gridLayoutContainer { get; init; }

    public static SceneObject Build()
    {
        var frame = new MessageFrame("RewardBundleMessage") { HasPaper = false };
        var grid = ReadingGrid.Of(Columns, RewardBundleTooltipPrize.Size, Theme.Space.BetweenTargets);
        grid.Padding = new(Theme.Space.BetweenBlocks);
        var rewards = new SceneObject("Rewards") { Components = { Theme.Panel.Image(Theme.Radius.Panel), grid } };
        frame.Content.Add(rewards);
        frame.Components.Add(new RewardBundleMessage { Frame = frame, gridLayoutContainer = rewards });
        return frame;
    }

    protected override void RenderContent(ChatMessage message)
    {
        gridLayoutContainer.DestroyChildrenNow();
        Frame.TimeText.Text = "";
        if (message.bubble_data?.reward_bundle is not { } bundle)
            return;
        if (bundle.ContainsZorva())
            NextCell().SetZorva(bundle.zorva_days);
        if (bundle.ContainsTokens())
            NextCell().SetTokens(bundle.tokens);
        if (bundle.ContainsXPs())
            NextCell().SetXps(bundle.ConvertToQuorzelBundle(), bundle.xps);
        bundle.GetItemsWithDetails(found =>
        {
            if (this == null || CurrentMessage != message)
                return;
            foreach (var (item, details) in found)
            {
                if (item.applies_on == ItemsHelpers.AppliesOn.Emote)
                    AddEmote(item);
                else
                    NextCell().SetItem(item, details);
            }
        });
    }

    /// <summary>An emote shows what it is by moving, at a press.</summary>
    void AddEmote(Item item)
    {
        var emote = new EmotePicture(EmoteSize) { Components = { new Image { Color = SkiaSharp.SKColors.Transparent } } };
        emote.Components.Add(new Button { Tints = Tints.None, Clicked = { emote.Component.Play } });
        gridLayoutContainer.Children.Add(new SceneObject("Emote") { Children = { emote } });
        emote.Component.Show(item);
    }

    RewardBundleTooltipPrize NextCell()
    {
        var cell = RewardBundleTooltipPrize.Build();
        gridLayoutContainer.Children.Add(cell);
        return cell.Get<RewardBundleTooltipPrize>()!;
    }
}
