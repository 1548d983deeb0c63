namespace Quorzel;

/// <summary>Shows the player beside the two bars.</summary>
sealed class InfoBarWithAvatar : InfoBarPanel
{
    public required AvatarNewUI avatar { get; init; }

    protected override void WhenStarted()
    {
        base.WhenStarted();
        if (SignedIn.User is { } user)
            avatar.SetUser(user);
    }
}
