namespace Quorzel.Parties.Scripts.Views;

/// <summary>Shows a party's picture, or the one for parties without any.</summary>
public sealed class PartyLogo : Component
{
    const string Default = "q:default";

    public required Image avatarImage { get; init; }
    public required Sprite? defaultAvatarImage { get; init; }

    /// <summary>Only the last one asked for is shown.</summary>
    int _currentAvatarRequestID;
    string? shown;

    /// <param name="avatar">Its address, or "q:default".</param>
    public void Render(string? avatar)
    {
        var request = ++_currentAvatarRequestID;
        if (avatar != shown || avatar is null)
            avatarImage.Sprite = defaultAvatarImage;
        shown = avatar;
        if (!string.IsNullOrEmpty(avatar) && avatar != Default)
            Load(avatar, request).Forget();
    }

    protected override void WhenDisabled() => _currentAvatarRequestID++;

    async Task Load(string avatar, int request)
    {
        if (await ImageLoader.LoadSpriteAsync(avatar) is { } picture && this != null && request == _currentAvatarRequestID)
            avatarImage.Sprite = picture;
    }
}
