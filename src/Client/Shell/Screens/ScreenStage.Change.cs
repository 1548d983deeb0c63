using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

static partial class ScreenStage
{
    /// <summary>The new screen's pictures are made meanwhile, beside the frames, so that the slide is smooth.</summary>
    const double BeforeSlide = 0.1;

    /// <summary>In units of the canvas: of a screen that lies just beside the window, a soft edge would be painted.</summary>
    const float Apart = 8;

    /// <summary>In pixels. Smaller drawings are made as soon as they are seen.</summary>
    const int LeastPrepared = 1 << 16;

    public static void Change(ScreenChange change)
    {
        try
        {
            var scene = StartScene.Current ?? throw new InvalidOperationException("There is no start scene to show screens in");
            scene.Essentials.SetActive(true);
            scene.ShowSurroundings(change.To);
            if (Now.Shown == null)
                Now.Shown = scene.SplashCanvas;
            if (change.Side == 0)
                ShowAtOnce(change, scene);
            else
                Now.Slide = Routines.Start(Slide(change, Enter(change, scene), scene));
        }
        catch
        {
            IsChanging = false;
            throw;
        }
    }

    static SceneObject Enter(ScreenChange change, StartScene scene)
    {
        var entered = Take(change.To, scene);
        change.Entering?.Invoke(entered);
        return entered;
    }

    static void ShowAtOnce(ScreenChange change, StartScene scene)
    {
        Leave(Now.Shown!, change, scene);
        Now.Shown = Enter(change, scene);
        OurSceneManager.GetActiveHeaderTitle()?.LoadSceneTitle();
        Arrive(change);
    }

    static IEnumerator<Wait> Slide(ScreenChange change, SceneObject to, StartScene scene)
    {
        var from = Now.Shown!;
        try
        {
            IsChanging = true;
            var duration = ScreenStack.IsGame(change.To) ? 0 : Theme.Motion.ScreenChange;
            var way = from.Transform.Size.X * change.Side * (I18n.IsCurrentLangRTL() ? -1 : 1);
            Panel(to).AnchoredPosition = new(way + MathF.CopySign(Apart, way), 0);
            yield return Wait.NextFrame;
            Prepare(to);
            yield return Wait.Seconds(BeforeSlide);

            Panel(from).AnchoredMoveTo(new(-way, 0), duration).Ease(Ease.OutCubic);
            Panel(to).AnchoredMoveTo(Vector2.Zero, duration).Ease(Ease.OutCubic);
            OurSceneManager.GetActiveHeaderTitle()?.LoadSceneTitle();
            yield return Wait.Seconds(duration);
        }
        finally
        {
            // Unless the start scene was loaded meanwhile, and nothing of this is left.
            if (to != null && scene != null)
            {
                Leave(from, change, scene);
                Now.Shown = to;
                Arrive(change);
                UniduxWrapper.ForceUpdateAll();
            }
        }
    }

    /// <summary>Once it is laid out.</summary>
    static void Prepare(SceneObject screen)
    {
        foreach (var image in screen.GetAllInChildren<Image>())
            image.Prepare(image.Sprite, LeastPrepared);
    }

    static void Arrive(ScreenChange change)
    {
        IsChanging = false;
        if (change.Arrived is { } arrived)
            Guard.Run(arrived);
        Resources.UnloadUnused();
        SharedEvents.ScreenArrived.Raise();
    }
}
