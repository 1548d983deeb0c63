/*
 * Holds the game event data that the reducers in GameEventReducer write.
 */
using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.GameEventState>]

namespace Quorzel;

public sealed class GameEventState : Slice<GameEventState>
{
    public List<MinGameEvent>? eventsList;
    public GameEvent? currentEvent;

    /// <summary>The player's standing in the open event.</summary>
    public GameEventUser? currentUser;
    public MinGameEvent? PlayNowPopupEventBanner;

    /// <summary>
    /// False for a null list as well as for one that ClearReducer has emptied.
    /// </summary>
    public bool ListExist() => !eventsList.IsNullOrEmpty();
}
