using Newtonsoft.Json.Linq;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

/// <summary>A player's picture with all that the player wears on it. A list may give it one player after another.</summary>
public sealed partial class AvatarNewUI : Component
{
    const string NoItems = "{}";

    static readonly SKColor dimmed = new(79, 78, 78);
    static readonly PerRun<Action<long>> getUser = new(() => _ => { });

    public Sprite? defaultAvatar,
        hiddenAvatar,
        computerAvatar;

    /// <summary>Tells that the player is online.</summary>
    public SceneObject? statusIcon;

    /// <summary>Lies over downloaded pictures only.</summary>
    public Image? avatarEffect;

    /// <summary>Whom it shows.</summary>
    public MinUser? user { get; private set; }

    Image? glowImage,
        avatarMask,
        avatarImage,
        badgeImage;

    [ReturnsAlive]
    Image? Glow => Find(ref glowImage, "Glow");

    [ReturnsAlive]
    Image? Mask => Find(ref avatarMask, "AvatarMask");

    [ReturnsAlive]
    Image? Picture => Find(ref avatarImage, "AvatarImage");

    [ReturnsAlive]
    Image? Badge => Find(ref badgeImage, "Badge");

    /// <param name="resetAvatar">Whether the old picture goes at once, and not only when the new one is there.</param>
    public void SetUser(User user, bool useHighQualityUrl = false, bool resetAvatar = true)
    {
        this.user = new(user);
        var picture = useHighQualityUrl && !string.IsNullOrEmpty(user.high_quality_avatar) ? user.high_quality_avatar : user.avatar;
        Set(this.user, picture, user.active_custom_items, resetAvatar);
    }

    public void SetUser(MinUser user)
    {
        this.user = user;
        Set(user, user.avatar, user.active_custom_items, true);
    }

    public void SetUser(LeaderboardUser user) => SetUser(user.ToMinUser(user));

    public void SetUser(Coplayer user) => SetUser((IPlayer)user);

    public void SetUser(IPlayer player)
    {
        user = new(player);
        if (string.IsNullOrEmpty(player.Avatar))
            Set(null, "", NoItems, true);
        else
            Set(user, player.Avatar, player.ActiveCustomItems, true);
    }

    /// <summary>The player as the table's state has it.</summary>
    public void SetUser(JObject user)
    {
        if (!user.TryGetValue("avatar", out var avatar))
        {
            Set(null, "", NoItems, true);
            return;
        }
        if (user.ContainsKey("id"))
            this.user = Json.Read<MinUser>(user);
        Set(this.user, avatar.ToString(), user["active_custom_items"]?.ToString() ?? NoItems, true);
    }

    /// <summary>Marks the object around it, so that others find the player's place.</summary>
    public void SetUserWithTag(JObject user, string tag)
    {
        SetUser(user);
        if (Object.Parent is { } parent)
            parent.Tag = tag;
    }

    public void SetUser(PublicListGameUser user) => SetAvatar(user.avatar, true);

    public void Set(MinUser? user, string? avatar, string? activeItems, bool reset)
    {
        SetAvatar(avatar, reset);
        SetGlow(activeItems);
        SetBadge(activeItems);
        SetAnimatedGlow(user);
    }

    public void SetEmptySeat()
    {
        SetAvatar(Resources.Load<Sprite>("Sprites/PieGraphCircle"));
        var hasMask = Mask is { Object.IsActive: true };
        Tint(Picture, hasMask ? DesignConsts.BLACK : DesignConsts.EMPTY_SEAT);
        if (hasMask)
            Tint(Mask, DesignConsts.EMPTY_SEAT);
    }

    public void SetUserStatue(bool isOnline) => statusIcon.OrNull()?.SetActive(isOnline);

    public void DimAvatar() => Tint(Picture, dimmed);

    public void UnDimAvatar() => Tint(Picture, DesignConsts.WHITE);

    /// <summary>Opens the profile of the player with that id. Given by the friends' feature.</summary>
    public static Action<long> GetUser
    {
        get => getUser.Value;
        set => getUser.Value = value;
    }

    /// <summary>What a tap on it does.</summary>
    public void OpenAvatarPopup()
    {
        if (user is { id: > 0 and var id })
            GetUser(id);
    }

    static void Tint(Image? image, SKColor color)
    {
        if (image != null)
            image.Color = color;
    }

    static void Show(Image? image, bool isShown) => image.OrNull()?.Object.SetActive(isShown);

    Image? Find(ref Image? kept, string name) => kept.OrNull() ?? (kept = Object.FindDeepChild(name)?.Get<Image>());
}
