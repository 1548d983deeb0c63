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
    /// <param name="without">What is left out.</param>
    /// <param name="isBright">It is not darkened.</param>
    public void Capture(SceneObject? without = null, bool isBright = false) =>
        picture!.Texture = shot = Snapshot.Blurred(isBright ? SkiaSharp.SKColors.White : Theme.BlurredScreen, without);

    public void FadeOut(float seconds) => picture!.FadeTo(0, seconds);

    protected override void WhenDestroyed() => shot.OrNull()?.DestroyNow();
}
