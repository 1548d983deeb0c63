/*
 * Puts a button with the number of watchers among the further actions of the table. Both the count
 * and the popup come from GameWatchersController, so the two buttons agree.
 */
using System.Globalization;
using Quorzel.Interface;

[assembly: Quorzel.TableButton<Quorzel.WatchersAction>(Quorzel.ButtonGroup.MoreActions, order: 10)]

namespace Quorzel;

/// <summary>The watchers among the table's other actions, even when there are none.</summary>
public sealed class WatchersAction : TableButton
{
    readonly Label count = Theme.Title3.Label(Theme.BrassLight);

    public override string Icon => "watchers";

    public override string Term => "ingame.watchers";

    public override void ButtonClicked() => GameWatchersController.ShowWatchers();

    protected override void WhenCreated() => Object.Children.Add(new Words("NumberOfWatchers", count));

    /// <summary>
    /// Counted afresh at each change; no watchers gives "0".
    /// </summary>
    public override void Change() => count.Text = GameWatchersController.Logins().Count().ToString(CultureInfo.InvariantCulture);
}
