using System.Globalization;
using System.Numerics;

namespace Quorzel;

static class SolitaireStacks
{
    public const string Tag = "SolitaireStack";

    /// <summary>The player's own stack of that name.</summary>
    public static string NameOf(string stack) => string.Create(CultureInfo.InvariantCulture, $"p_{GameStore.GetMyIndex()}_{stack}");

    /// <summary>Lets points rise where the last move has brought or cost some. Nobody counts them who plays alone.</summary>
    public static void TellChange(string stack, Vector3 place)
    {
        // The points of the last move stay in the state while the opponent goes on scoring.
        if (
            !SolitaireHelper.IsSinglePlayerGame()
            && GameStore.HasChanged($"score[{GameStore.GetMyIndex()}]")
            && GameStore.ReadFromArray($"score_changes.{GameStore.GetMyIndex()}", new Newtonsoft.Json.Linq.JObject())?[stack] is { } points
        )
            ToastMessage.ShowDynamicToast(((int)points).ToString("+0;-0;0", CultureInfo.InvariantCulture), place);
    }
}
