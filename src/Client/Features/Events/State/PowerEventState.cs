/*
 * Holds the power event data that PowerEventReducer writes.
 */
using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.PowerEventState>]

namespace Quorzel;

public sealed class PowerEventState : Slice<PowerEventState>
{
    public List<MiniPowerEvent>? miniPowerEventsList;
    public PowerEvent? currentPowerEvent;

    /// <summary>The player's standing in the open event.</summary>
    public PowerEventUser? powerEventUser;
    public PowerEventLeaderBoardData? powerEventLeaderBoard;

    /// <summary>
    /// False both before a list has arrived and after ClearReducer has set it to null.
    /// </summary>
    public bool ListExist() => !miniPowerEventsList.IsNullOrEmpty();
}
