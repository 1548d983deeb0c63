/*
 * Finds and shows the picture for an avatar text. `AddressOf` turns the text into an address to
 * download, or into none, and then one of the client's own pictures is shown at once. A download
 * is shown only if `lastURL` still holds its address on arrival. `currentAvatar` lets a repeated
 * request end early, and both `SetAvatar` methods keep these two fields up to date.
 */
using SkiaSharp;

namespace Quorzel;

// A player's picture is written as a kind and a value, such as "custom:https://…". Answers that come too late are dropped.
public sealed partial class AvatarNewUI
{
    const string AmazonAddress = "http://s3.amazonaws.com/";
    const int DaysToKeepProfilePictures = 7;

    string currentAvatar = "none";
    string lastURL = "";

    /// <param name="avatar">None stands for a computer player.</param>
    public void SetAvatar(string? avatar, bool reset)
    {
        avatar ??= "";
        // The same avatar again changes nothing: no reset, no second download, no flicker.
        if (avatar == currentAvatar)
            return;
        currentAvatar = avatar;
        if (reset)
            Reset();
        if (avatar == "")
        {
            lastURL = "";
            ShowPicture(computerAvatar);
            return;
        }
        var (url, options) = AddressOf(avatar);
        lastURL = url ?? "";
        if (url is null)
        {
            // "q:hidden" and anything that follows it gives the hidden picture. Others without an
            // address, such as "q:default", give the default one.
            ShowPicture(avatar.Split(':') is ["q", "hidden", ..] ? hiddenAvatar : defaultAvatar);
            SetAvatarEffect(false);
            return;
        }
        ImageLoader.LoadSprite(
            url,
            sprite =>
            {
                // The object may be gone by now, or a list may have given it another player.
                if (this == null || lastURL != url)
                    return;
                ShowPicture(sprite);
                SetAvatarEffect(true);
            },
            options
        );
    }

    public void SetAvatar(Sprite? sprite)
    {
        // A sprite leaves its name here, and clearing `lastURL` turns away a download still under
        // way.
        currentAvatar = sprite.OrNull()?.Name ?? "";
        lastURL = "";
        Reset();
        ShowPicture(sprite);
    }

    /// <summary>Takes off what the last player wore.</summary>
    public void Reset()
    {
        Tint(Picture, SKColors.White);
        ShowPicture(defaultAvatar);
        Show(Badge, false);
        // With an active mask only the mask's colour is reset; glow and effect are left alone.
        if (Mask is { Object.IsActive: true } mask)
        {
            mask.Color = SKColors.White;
            return;
        }
        Show(Glow, false);
        SetAvatarEffect(false);
    }

    /// <summary>None for pictures that come with the client.</summary>
    static (string? Url, LoadSpriteOptions? Options) AddressOf(string avatar)
    {
        var parts = avatar.Split(':');
        if (parts.Length < 2)
            return default;
        return parts[0] switch
        {
            "fb" => (ProfilePicture(parts[1]), new() { ReCache = false, DaysToCache = DaysToKeepProfilePictures }),
            "s3" => (AmazonAddress + parts[1].TrimStart('/'), null),
            "custom" => (avatar["custom:".Length..], null),
            "qcontent" => (QuorzelHandlers.GetContentLink() + parts[1].TrimStart('/'), null),
            "https" when avatar.StartsWith("https://s3", StringComparison.Ordinal) => (avatar, null),
            _ => default,
        };
    }

    static string ProfilePicture(string id) =>
        SignedIn.Settings is { use_fb_sdk_for_avatar: true }
            ? $"{ImageLoader.GraphAddress}{id}/picture?redirect=false&width=90&height=90"
            : $"{UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.fb_avatars_path}/{id}/picture?width=90&height=90";

    void ShowPicture(Sprite? sprite)
    {
        if (Picture is { } picture)
            picture.Sprite = sprite;
    }

    /// <summary>
    /// Needs the setting as well, so without settings the effect stays hidden.
    /// </summary>
    void SetAvatarEffect(bool customImage) => Show(avatarEffect, customImage && SignedIn.Settings is { enable_avatar_image_effect: true });
}
