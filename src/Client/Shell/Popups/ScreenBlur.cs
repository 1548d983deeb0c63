using Quorzel.Interface;

[assembly: Template<Quorzel.Shared.UI.Popups.Core.ScreenBlur>("PopupsUtilities/BlurEffect")]

namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>Fills its object with a blurred and darkened picture of the screen.</summary>
public sealed class ScreenBlur : Component, ITemplate
{
    public TextureImage? picture;
    Texture? shot;

    public static SceneObject Build()
    {
        var picture = new TextureImage();
        return new SceneObject
        {
            Components =
            {
                picture,
                new ScreenBlur { picture = picture },
            },
        };
    }

    /// <summary>Takes the screen as it is now.</summary>
    public void Capture() => picture!.Texture = shot = Snapshot.Blurred(Theme.BlurredScreen);

    public void FadeOut(float seconds) => picture!.FadeTo(0, seconds);

    protected override void WhenDestroyed() => shot.OrNull()?.DestroyNow();
}
