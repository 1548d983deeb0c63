using Quorzel.Utilities;

namespace Quorzel;

public sealed partial class BackButtonManager : DoNotDestroy<BackButtonManager>
{
    /// <summary>The older router asks for the key itself.</summary>
    protected override void Step()
    {
        if (Keys.WentDown(Key.Escape) && RoutesManagerHelper.ShouldUseNewRouteManager())
            LastAction()?.OnBackButtonPressed(true);
    }
}
