using Newtonsoft.Json.Linq;
using Quorzel.NewEdge.GameState;

namespace Quorzel.Games.Zadezuza;

/// <param name="id">The marble that may take these steps, or that changes places.</param>
public sealed record ZadezuzaOption(int id, int? steps);

/// <param name="id">The marble that acts; none where the card itself does something.</param>
public sealed record ZadezuzaValidPawnAction(int? id, string action, ZadezuzaOption[]? options);

/// <param name="val">That of the card.</param>
public sealed record ZadezuzaValidAction(int val, ZadezuzaValidPawnAction[]? actions);

/// <summary>What each card allows, as the server says.</summary>
static class ZadezuzaValidator
{
    public const string MovePawnActionId = "move_pawn",
        BurnNextActionId = "burn_next",
        SwitchActionId = "switch",
        DownActionId = "down";

    sealed class Read
    {
        public JToken? From;
        public ZadezuzaValidAction[] Actions = [];
    }

    static readonly PerRun<Read> last = new(() => new());

    /// <summary>For whoever is to act; otherwise empty.</summary>
    public static ZadezuzaValidAction[] ValidActions
    {
        get
        {
            var (read, state) = (last.Value, GameStore.Read("valid_actions"));
            if (read.From != state)
                (read.From, read.Actions) = (state, EngineStateBehaviour.GetTypedKeyValue<ZadezuzaValidAction[]>("valid_actions") ?? []);
            return read.Actions;
        }
    }

    public static bool HasValidPlay => ValidActions.Any(card => card.actions is { Length: > 0 });

    public static ZadezuzaValidPawnAction[] ActionsFor(int? card) => GetActionForCard(ValidActions, card)?.actions ?? [];

    public static ZadezuzaValidAction? GetActionForCard(ZadezuzaValidAction[]? validActions, int? cardVal) =>
        validActions?.FirstOrDefault(card => card.val == cardVal);
}
