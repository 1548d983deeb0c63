using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

/// <summary>
/// What clubs ask of the server. Most of it is about the open club, and an answer that comes when another one is open
/// is dropped. As a component it lets controls of a screen ask.
/// </summary>
public sealed partial class ClubsActions : Component
{
    static Group? Open => UniduxWrapper.State.GetState<ClubsState>().currentGroup;

    /// <summary>What names a club is about the open one.</summary>
    internal static bool IsOpen(long clubId) => Open?.id == clubId;

    static string PathOf(long clubId, string below = "") => FormattableString.Invariant($"clubs/{clubId}{below}");

    /// <summary>Asks something of the open club; without one nothing is sent.</summary>
    static void Ask(string method, string below, JObject? data = null, Action<JToken>? onAnswer = null, bool isSilent = false)
    {
        if (Open is { id: var club })
        {
            QuorzelAPI.Ask(
                method,
                PathOf(club, below),
                data,
                (_, answer) =>
                {
                    if (IsOpen(club))
                        onAnswer?.Invoke(answer);
                },
                isSilent: isSilent
            );
        }
    }

    static object? Dispatch(ClubsReducer.Action action) => UniduxWrapper.Dispatch(action);

    static string Text(long? id) => FormattableString.Invariant($"{id}");
}
