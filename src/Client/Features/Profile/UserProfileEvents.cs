namespace Quorzel.Shared.UI.UserProfile;

public static class UserProfileEvents
{
    static readonly PerRun<Signal> avatarChanged = new(() => new());

    /// <summary>The player has another picture, and the store knows it.</summary>
    public static Signal OnAvatarChanged => avatarChanged.Value;
}
