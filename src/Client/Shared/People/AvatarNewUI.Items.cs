/*
 * Shows the items a player wears around the picture: a coloured ring, a badge, or the turning ring
 * of subscribers. Items, badge pictures and animated badges arrive through callbacks, while the
 * same avatar may already have been given another player. Each callback therefore first checks
 * that the component still exists and that its answer is still wanted: by a request number for
 * items, by `lastBadgeUrl` for what is loaded after that. A badge is either a picture or an
 * animated object placed below the badge image, and showing one puts the other away.
 */
using Quorzel.Models;
using Quorzel.Profile;
using Quorzel.Store.Subscriptions;

namespace Quorzel;

public sealed partial class AvatarNewUI
{
    const float AnimatedBadgeScale = 0.25f;

    SceneObject? animatedBadge;
    /// <summary>
    /// The picture's address or the animated badge's asset name, whichever was asked for last. Both
    /// kinds share it, so a request of one kind outdates a load of the other.
    /// </summary>
    string lastBadgeUrl = "";
    int glowRequests,
        badgeRequests;

    /// <summary>A ring in the colour that the player wears.</summary>
    public void SetGlow(string? activeItems)
    {
        // If two players follow quickly, they get 1 and 2; the answer for 1 then finds 2 in the
        // field and is dropped.
        var request = ++glowRequests;
        ItemsHelpers.GetActiveItem(activeItems, "seat_color", item =>
        {
            if (this == null || request != glowRequests || Glow is not { } glow)
                return;
            glow.Object.SetActive(item is not null);
            if (item is not null)
                glow.Color = ItemsHelpers.GetSeatColor(item);
        });
    }

    public void SetBadge(string? activeItems)
    {
        var request = ++badgeRequests;
        ItemsHelpers.GetActiveItem(activeItems, "seat_special", item =>
        {
            if (this == null || request != badgeRequests || Badge is null)
                return;
            if (item is null)
            {
                // Forgotten as well, so that a badge still loading no longer matches and does not
                // reappear.
                lastBadgeUrl = "";
                Show(Badge, false);
            }
            else if (item.use_addressable && item.asset_name is { } asset)
                ShowAnimatedBadge(item, asset);
            else
                ShowBadgePicture(item.avatar ?? "");
        });
    }

    /// <summary>The turning ring of subscribers, unless the player wears a colour.</summary>
    public void SetAnimatedGlow(MinUser? user)
    {
        if (Object.GetInChildren<AnimatedGlow>(includeInactive: true) is not { } ring)
            return;
        // Looks at the coloured ring as it is at this moment, so it has to come after `SetGlow`,
        // as in `Set`.
        var isShown =
            user is not null
            && Glow is not { Object.IsActive: true }
            && SubscriptionsHelper.IsSubscriptionsEnabled()
            && SubscriptionsHelper.HasActiveSubscription(user);
        ring.Object.SetActive(isShown);
        if (isShown)
            ring.SetAnimation(true, SubscriptionsHelper.GetSubscription(user!.subscription_tier)?.profile_gradient);
    }

    void ShowAnimatedBadge(Item item, string asset)
    {
        lastBadgeUrl = asset;
        // The name was set to the asset when the badge was made. The same badge is used again
        // instead of being loaded and created anew.
        if (animatedBadge != null && animatedBadge.Name == asset)
        {
            PlaceAnimatedBadge();
            return;
        }
        AddressableHelper
            .Load(asset, item.applies_on, template =>
            {
                if (this == null || lastBadgeUrl != asset)
                    return;
                if (template == null)
                {
                    // Without the asset, the item's plain picture takes its place.
                    ShowBadgePicture(item.avatar ?? "");
                    return;
                }
                animatedBadge.OrNull()?.Destroy();
                animatedBadge = AddressableHelper.Instantiate(asset, item.applies_on, template, Badge!.Object);
                if (animatedBadge != null)
                    animatedBadge.Name = asset;
                PlaceAnimatedBadge();
            })
            .Forget();
    }

    /// <summary>In the middle of the badge, wherever its pivot is.</summary>
    void PlaceAnimatedBadge()
    {
        var badge = Badge!;
        badge.Object.SetActive(true);
        // Only the image is turned off. Its object must stay active, since the animated badge is
        // its child.
        badge.Enabled = false;
        if (animatedBadge == null)
            return;
        animatedBadge.Transform.LocalPosition = new(badge.Transform.Rect.Center, 0);
        animatedBadge.Transform.LocalScale = new(AnimatedBadgeScale);
    }

    void ShowBadgePicture(string url)
    {
        // Another badge is hidden while the new one loads; the same one stays visible and does not
        // flicker.
        if (lastBadgeUrl != url)
            Show(Badge, false);
        lastBadgeUrl = url;
        animatedBadge.OrNull()?.Destroy();
        ImageLoader.LoadSprite(url, sprite =>
        {
            if (this == null || lastBadgeUrl != url || Badge is not { } badge)
                return;
            badge.Object.SetActive(true);
            // Turned on again, because an animated badge may have turned the image off.
            badge.Enabled = true;
            badge.Sprite = sprite;
        });
    }
}
