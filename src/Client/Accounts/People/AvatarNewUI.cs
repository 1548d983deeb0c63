using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>A player's picture with its frame and badge.</summary>
public sealed partial class AvatarNewUI : Component
{
    public void SetUser(User user, bool useHighQualityUrl = false, bool resetAvatar = true) => SetUser(new MinUser(user));

    public void SetUser(IPlayer player) => SetUser(new MinUser(player));

    public void SetUser(MinUser user) => NotYet.Say("The avatar");

    /// <summary>Marks the object around it, so that others find the player's place.</summary>
    public void SetUserWithTag(JObject user, string tag)
    {
        SetUser(Json.Read<MinUser>(user)!);
        if (Object.Parent is { } parent)
            parent.Tag = tag;
    }

    public void DimAvatar() => NotYet.Say("Dimming the avatar");

    public void UnDimAvatar() => NotYet.Say("Dimming the avatar");

    /// <summary>What a tap on it does.</summary>
    public void OpenAvatarPopup() => NotYet.Say("The player's profile");
}
