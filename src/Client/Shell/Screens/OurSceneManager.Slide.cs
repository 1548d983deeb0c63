using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

public sealed partial class OurSceneManager
{
    const double BeforeSlide = 0.1;

    /// <summary>Places of the tabs along the bar; the competitions share home's.</summary>
    static int PlaceOf(SceneObject screen) => screen.Name switch
    {
        "Store(Clone)" => 1,
        "AllGames(Clone)" => 2,
        "Home(Clone)" => 3,
        "AllCompetitions(Clone)" when Now.Stack.IsTab(Competitions) => 3,
        "Clubs(Clone)" => 4,
        "AllEvents(Clone)" => 5,
        _ => 0,
    };

    /// <summary>1 for the side to which the text runs, −1 for the other.</summary>
    static int SideOf(SceneObject from, SceneObject to)
    {
        var (left, entered) = (PlaceOf(from), PlaceOf(to));
        if (left == 0)
            return 1;
        if (left == entered)
            return to.Name.Contains(Home, StringComparison.Ordinal) ? 1 : -1;
        return entered > left ? 1 : -1;
    }

    static IEnumerator<Wait> Slide(SceneObject? from, SceneObject to, string left, string entered)
    {
        try
        {
            var duration = ScreenStack.IsGame(entered) ? 0 : Theme.Motion.ScreenChange;
            var width = from.OrNull()?.Transform.Size.X ?? Theme.CanvasWidth;
            var way = from == null ? 0 : width * SideOf(from, to) * (I18n.IsCurrentLangRTL() ? -1 : 1);
            Panel(to).AnchoredPosition = new(way, 0);
            to.SetActive(true);
            yield return Wait.Seconds(BeforeSlide);

            if (from != null)
                Panel(from).AnchoredMoveTo(new(-way, 0), duration).Ease(Ease.OutCubic);
            Panel(to).AnchoredMoveTo(Vector2.Zero, duration).Ease(Ease.OutCubic);
            GetActiveHeaderTitle()?.LoadSceneTitle();
            yield return Wait.Seconds(duration);

            from.OrNull()?.SetActive(false);
        }
        finally
        {
            EndSlide(from, to, left, entered);
        }
    }

    /// <summary>The full-screen rectangle of a screen.</summary>
    static Transform Panel(SceneObject screen) => screen.ChildCount > 0 ? screen.Children[0].Transform : screen.Transform;

    static void EndSlide(SceneObject? from, SceneObject to, string left, string entered)
    {
        // The start scene was loaded meanwhile, and nothing of this is left.
        if (to == null)
            return;
        if (from != null)
        {
            if (Now.GoesBack || entered.Contains(left, StringComparison.Ordinal))
                from.Destroy();
            else
                Park(from);
        }
        Now.Shown = to;
        loadingScene = false;
        Arrive();
        UniduxWrapper.ForceUpdateAll();
        Now.GoesBack = false;
    }
}
