using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

// What features outside the table hear of. Widgets of the table listen to GameEventManager instead.
public static partial class GameStore
{
    static readonly PerRun<Signals> signals = new(() => new());

    sealed class Signals
    {
        public readonly Signal GetGs = new(),
            ClearGS = new();
        public readonly Signal<JObject> SetGS = new(),
            VisualSync = new();
        public readonly Signal<long> ReloadGame = new(),
            LeaveGame = new(),
            Kicked = new();
        public readonly Signal<JArray> CmdPlaySound = new(),
            HandleAnimationCmds = new();
        public readonly List<Func<MoveActionInput, JObject?>> MoveArguments = [];
    }

    /// <summary>The state was asked for.</summary>
    public static Signal OnGetGs => signals.Value.GetGs;

    /// <summary>A whole state was taken over.</summary>
    public static Signal<JObject> OnSetGS => signals.Value.SetGS;

    /// <summary>The state is about to be emptied.</summary>
    public static Signal OnClearGS => signals.Value.ClearGS;

    public static Signal<long> OnReloadGame => signals.Value.ReloadGame;

    public static Signal<long> OnLeaveGame => signals.Value.LeaveGame;

    public static Signal<long> OnKicked => signals.Value.Kicked;

    /// <summary>Carries the whole "playSound" command.</summary>
    public static Signal<JArray> OnCmdPlaySound => signals.Value.CmdPlaySound;

    /// <summary>Carries all "playAnimation" commands of a batch.</summary>
    public static Signal<JArray> OnHandleAnimationCmds => signals.Value.HandleAnimationCmds;

    /// <summary>What another player is seen to do before his move, in the form that <see cref="VisualSyncUpdate"/> was given.</summary>
    public static Signal<JObject> OnVisualSync => signals.Value.VisualSync;

    /// <summary>Asked in order for further members of each move that is sent.</summary>
    public static List<Func<MoveActionInput, JObject?>> MoveActionArguments => signals.Value.MoveArguments;

    /// <summary>The move that is about to be sent.</summary>
    public sealed class MoveActionInput
    {
        public int card;
        public string? from,
            to;

        /// <summary>The card is given by its value, not by its id.</summary>
        public bool isCardVal;
    }
}
