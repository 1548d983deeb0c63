using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <param name="IsMine">The player looks at what he was given himself.</param>
sealed record GiftOfPlayer(RecentGifter Gifter, Gift Gift, bool IsMine);

/// <summary>Who has given a gift, how many of it and when. Its receiver may hide that.</summary>
sealed class GifterDetailsItemNew : Component, IRow<GiftOfPlayer>
{
    const float PictureSize = 96,
        HiddenAlpha = 0.5f;

    public required PlayerPicture avatar { get; init; }
    public required PlayerName login { get; init; }
    public required Label details { get; init; }
    public required DesignButton hideButton { get; init; }
    public required SceneObject loginAndDateSection { get; init; }

    public static SceneObject Build()
    {
        var (picture, name) = (new PlayerPicture(PictureSize), new PlayerName(Theme.Title3, alignment: Alignment.MiddleLeft));
        var hide = new DesignButton("Hide") { Size = ButtonSize.Small };
        var row = new ListRow("Gifter")
        {
            Texts = { name },
            Start = picture,
            End = { hide },
        };
        row.Components.Add(
            new GifterDetailsItemNew
            {
                avatar = picture,
                login = name,
                details = row.Details,
                hideButton = hide,
                loginAndDateSection = row.Details.Object.Parent!,
            }
        );
        return row;
    }

    public void Show(GiftOfPlayer item)
    {
        var (gifter, isSeen) = (item.Gifter, item.Gifter.shown || !item.IsMine);
        if (gifter.user is { } player)
        {
            avatar.Component.SetUser(player);
            login.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
            Object.Get<Button>()!.Clicked.RemoveAll();
            Object.Get<Button>()!.Clicked.AddListener(() => GiftsLBHelper.OpenPlayerProfile(player.id));
        }
        details.Text = I18n.Ours(
            $"×{gifter.total_count.Grouped()} · {TimeAgo.TimeAgoFrom(DateTime.UnixEpoch.AddSeconds(gifter.timestamp), applyRTL: false)}"
        );
        loginAndDateSection.GetOrAdd<TransparencyGroup>().Alpha = avatar.Object.GetOrAdd<TransparencyGroup>().Alpha = isSeen
            ? 1
            : HiddenAlpha;
        hideButton.Object.SetActive(item.IsMine && GiftsHelper.CanHideRecentGifter(item.Gift));
        hideButton.Component.SetStyle(
            new() { buttonSize = ButtonSize.Small, buttonStyle = gifter.shown ? ButtonStyle.Grey : ButtonStyle.Outline }
        );
        hideButton.Component.SetText(I18n.T(gifter.shown ? "social_gifting.details.hide" : "social_gifting.details.unhide"));
        hideButton.Component.SetOnClick(
            new ClickBindingOptions(() => GiftsActions.UpdateGiftShownStatus(gifter.user?.id ?? 0, item.Gift.id, !gifter.shown))
        );
    }
}
