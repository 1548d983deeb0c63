using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

/// <summary>
/// The client's copy of the one table that the player sits at or watches: a tree that the server keeps up to date.
/// Widgets read it by dotted paths and hear of changes through <see cref="GameEventManager"/>.
/// </summary>
public static partial class GameStore
{
    /// <summary>Tags the routines that end with the table.</summary>
    public const string GAME_COROUTINES = RoutineGroups.Table;

    static readonly PerRun<Table> table = new(() => new());

    /// <summary>What the store holds of the present table.</summary>
    sealed class Table
    {
        public JObject Tree = [],
            Before = [];
        public Game? Module;
        public string ModuleName = "";
        public readonly List<string> Changed = [];
        public bool IsMyTurn,
            IsOwnMove,
            IsTurning;
        public double MoveSentAt;
        public long LastRated;
        public RecordingLine[] Recording = [];
        public bool IsRecording,
            IsPlaying;
        public int RecordingStep = -1;
        public readonly Recovery Recovery = new();
    }

    /// <summary>The state. Only batches, full states and <see cref="Write"/> change it.</summary>
    public static JObject gs
    {
        get => table.Value.Tree;
        private set => table.Value.Tree = value;
    }

    /// <summary>The state before the last batch.</summary>
    public static JObject oldGs
    {
        get => table.Value.Before;
        private set => table.Value.Before = value;
    }

    /// <summary>The game's own answers; none without a table, or for a game that this client doesn't know.</summary>
    public static Game? gameModule
    {
        get => table.Value.Module;
        private set => table.Value.Module = value;
    }

    /// <summary>Stays when the table is left.</summary>
    public static string gameModuleName
    {
        get => table.Value.ModuleName;
        private set => table.Value.ModuleName = value;
    }

    public static string GetGameModuleName() => gameModuleName;

    /// <summary>The next batch is what the client expects of its own move: the stacks show it already.</summary>
    public static bool clientExec
    {
        get => table.Value.IsOwnMove;
        set => table.Value.IsOwnMove = value;
    }

    /// <summary>When the move was sent whose round trip is being measured; 0 for none.</summary>
    public static double randomMoveTime
    {
        get => table.Value.MoveSentAt;
        private set => table.Value.MoveSentAt = value;
    }

    /// <summary>The last won game that counted towards asking for a rating.</summary>
    public static long lastRatedGameID
    {
        get => table.Value.LastRated;
        set => table.Value.LastRated = value;
    }

    /// <summary>The table is being swapped between its upright and its wide form, and the state must outlive the screen.</summary>
    public static bool changingOrientation
    {
        get =>
            RoutesManagerHelper.ShouldUseNewRouteManager()
                ? UniduxWrapper.State.GetState<SharedState>().ChangingOrientation
                : table.Value.IsTurning;
        set
        {
            if (RoutesManagerHelper.ShouldUseNewRouteManager())
                UniduxWrapper.Dispatch(Shared.SharedReducers.SharedReducer.ActionType.UpdateChangingOrientation, value);
            else
                table.Value.IsTurning = value;
        }
    }
}
