namespace Quorzel.Games.Dominoes;

/// <summary>For each of its games, the server may give the older table another cloth.</summary>
static class DominoesBackground
{
    public static bool IsNewer =>
        SignedIn.Settings is { use_new_dominoes_game: not true, dominoes_new_background: { } dressed }
        && (bool?)dressed[GameStore.gameModuleName] == true;
}
