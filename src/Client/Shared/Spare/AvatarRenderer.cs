namespace Quorzel;

/// <summary>Shows the picture that the signed-in player has with the provider, on the image beside it.</summary>
public sealed class AvatarRenderer : Component
{
    string shown = "";

    protected override void WhenEnabled() => UniduxWrapper.Follow(this, _ => SignedIn.User?.avatar ?? "", Show);

    void Show(string avatar)
    {
        if (avatar.Split(':') is not ["fb", { Length: > 0 } id, ..])
            return;
        shown = avatar;
        ImageLoader.LoadSprite(
            $"{ImageLoader.GraphAddress}{id}/picture?width=90&height=90",
            sprite =>
            {
                if (this != null && shown == avatar && Object.Get<Image>() is { } image)
                    image.Sprite = sprite;
            },
            new() { ReCache = false }
        );
    }
}
