using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

// What a batch lets players hear and see, besides its changes.
public static partial class GameStore
{
    const string tableElementStr = "table";
    const int kingOfHearts = 11;

    static readonly int[] queens = [10, 23, 36, 49];

    /// <param name="cmds">All commands of the batch.</param>
    public static void HandleCmdSounds(JArray cmds)
    {
        foreach (var command in cmds)
        {
            switch (command[0].ToText())
            {
                case "reShuffle":
                    PlaySound("shuffle");
                    break;
                case "pass":
                    PlaySound("pass");
                    break;
                case "playSound":
                    OnCmdPlaySound.Raise((JArray)command);
                    if (SoundOf(command) is { } sound)
                        PlaySound(sound);
                    break;
            }
        }
    }

    /// <param name="cmds">The "playAnimation" commands of the batch.</param>
    public static void HandleCmdAnimations(JArray cmds)
    {
        foreach (var command in cmds)
        {
            if (command[2].ToText() == "king_moment")
                gameModule?.PlayGameAnimation(command[1].ToText(), "king_moment");
        }
        OnHandleAnimationCmds.Raise(cmds);
    }

    /// <summary>Only the first move is heard.</summary>
    public static void HandleMoveSounds(JArray moves)
    {
        if (moves.Count == 0 || gameModule is not { } module)
            return;
        var to = moves[0][2].ToText();
        var card = moves[0][3] is JValue { Type: JTokenType.Integer } value ? (int)value : (int)moves[0][3]!["val"]! % 54;
        var contract = module.GetHandName();
        var isOnTable = to.Contains(tableElementStr, StringComparison.Ordinal);

        if (isOnTable && module.SoundOf(card) is { } own)
            PlaySound(own);
        else if (!isOnTable || contract == "")
            module.PlayMove(to);
        else if (contract is "King" or "Complex" && card == kingOfHearts)
            PlaySound("trix_king");
        else if (contract is "Queens" or "Complex" && queens.Contains(card))
            PlaySound("trix_queen");
        else
            module.PlayTrick();
    }

    static string? SoundOf(JToken command) =>
        command[1].ToText() switch
        {
            "Biriba" or "handgame" or "uno" or "arab_deal" or "davov_deal" or "uno_plus" or "chess" or "shayeb" => (string?)command[2],
            "baloot_projects" => (string?)command[3],
            "tonj" => "tonj",
            _ => null,
        };

    static void PlaySound(string name) => gameModule?.PlayGameSound(name, false, 0);
}
