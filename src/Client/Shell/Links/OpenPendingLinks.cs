[assembly: Quorzel.Entry<Quorzel.OpenPendingLinks>(order: 40)]

namespace Quorzel;

/// <summary>Links that came before home was up.</summary>
sealed class OpenPendingLinks : AfterSignIn
{
    const double BeforeLinks = 0.5;

    public override void Run() => Routines.Start(Open());

    static IEnumerator<Wait> Open()
    {
        yield return Wait.Seconds(BeforeLinks);
        if (DeepLinking.IsHeld)
        {
            yield return Wait.Until(static () => !DeepLinking.IsHeld);
            yield return Wait.Seconds(BeforeLinks);
        }
        DeepLinking.CheckDeepLinks();
    }
}
