/*
 * Shows the tools for testers over an open table. Open brings up the table first and then runs the
 * given action, which opens a pop-up or the log reporter. The log sample also changes the
 * publisher and the signed-in settings, which are static and so keep their values after the action
 * ends.
 */
using Quorzel.Look;

[assembly: Samples<TestingSamples>]

namespace Quorzel.Look;

/// <summary>What only testers see at a table.</summary>
sealed class TestingSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["testing_log"] = () =>
            {
                Publisher.Current = Publisher.Current with { LogSequence = "1" };
                Open("{}", () => Scenes.FindFirst<EnableReporter>()!.LeftDown());
                Log.Info("The password is hidden: {\"password\":\"2846\"}");
                SignedIn.Settings!.testing_utility_user = true;
                // Raised after the flag is set, so that whatever redraws on this event already
                // finds a testing user.
                GameEventManager.TriggerEvent("change:buttons");
            },
            ["testing_menu"] = () => Open("""{"state":"in_hand"}""", GameTestingUtility.OpenMainMenuPopUp),
            ["testing_result"] = () => Open("""{"partnering":false}""", GameTestingUtility.OpenSetResultPopUp),
            ["testing_cards"] = () => Open("""{"state":"new_game","cards_per_player":13}""", GameTestingUtility.OpenChooseCardsPopUp),
            ["testing_stacks"] = () =>
                Open(
                    """{"hs":{"stacks":{"stack_p_0":{"contains":[3,17,40,51]},"stack_p_1":{"contains":[4,5,6]},"stack_deck":{"contains":[30,31]}}}}""",
                    GameTestingUtility.OpenStacksPopUp
                ),
        };

    static void Open(string state, Action open)
    {
        new TableSample { State = state }.Open();
        open();
    }
}
