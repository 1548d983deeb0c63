using Quorzel.Interface;

namespace Quorzel.MyItems;

/// <summary>Slides down over the player's profile, and back up when the tiles below are closed.</summary>
abstract class PreviewPanel : Component
{
    const double AnimationDuration = 0.45;

    bool initialized;

    /// <param name="shown">Called once it has come; at once if it was there.</param>
    protected void AnimatePopup(Action shown)
    {
        if (initialized)
        {
            shown();
            return;
        }
        initialized = true;
        Object.SetActive(true);
        Tweens.Kill(Transform);
        Transform.AnchoredPosition = new(0, Object.Parent!.Transform.Size.Y);
        Transform.AnchoredMoveYTo(0, AnimationDuration).Ease(Ease.InOutCirc);
        shown();
    }

    protected void Hide(Action hidden)
    {
        if (!initialized)
            return;
        initialized = false;
        Tweens.Kill(Transform);
        Transform
            .AnchoredMoveYTo(Object.Parent!.Transform.Size.Y, AnimationDuration)
            .Ease(Ease.InOutCirc)
            .OnComplete(() =>
            {
                hidden();
                Object.SetActive(false);
            });
    }

    protected static SceneObject Face(string name, SceneObject stage, PreviewPanel panel)
    {
        var face = new SceneObject(name)
        {
            ActiveSelf = false,
            Components =
            {
                panel,
                new RoundedImage { Gradient = new(Theme.Reef, Theme.Dusk), Radius = Theme.Radius.Popup },
            },
        };
        face.Transform.Fill();
        stage.Children.Add(face);
        return face;
    }
}
