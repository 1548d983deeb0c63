[assembly: Quorzel.TableButton<Quorzel.TestersButton>(Quorzel.ButtonGroup.Game, order: 90)]

namespace Quorzel;

/// <summary>For testers: opens what steers the server's game.</summary>
public sealed class TestersButton : TableButton
{
    public override string Icon => "log";

    public override string Term => "testing.title";

    public override bool IsOffered => SignedIn.Settings is { testing_utility_user: true } && GameStore.IAmPlaying() && !GameStore.recording;

    public override void ButtonClicked() => GameTestingUtility.OpenMainMenuPopUp();
}
