/*
 * Opens the store at the window that matches the pressed bar, after logging the press.
 */
namespace Quorzel;

/// <summary>The two bars that lead to the store: membership and tokens.</summary>
public class InfoBarPanel : Component
{
    public required Button zorvaBar { get; init; }
    public required Button tokensBar { get; init; }

    protected override void WhenStarted()
    {
        zorvaBar.Clicked.AddListener(() => GoToStore("zorva_store_clicked", "zorva"));
        tokensBar.Clicked.AddListener(() => GoToStore("tokens_store_clicked", "tokens"));
    }

    /// <summary>
    /// The trigger is the name that goes into the log; the window is the part of the store to open.
    /// </summary>
    void GoToStore(string trigger, string window)
    {
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new(trigger, InterfaceEvent.ComponentType.home)));
        OurSceneManager.GoToStore(window);
    }
}
