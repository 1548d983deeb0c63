namespace Quorzel.Games.Core;

// What players may choose before they play.
public abstract partial class Game
{
    public virtual bool HasCardStyle() => true;

    public virtual bool HasSpeedOption() => true;

    public virtual int? GetDefaultNumOfPlayers() => null;

    public virtual int[] NumOfPlayersOptions() => [2, 4];

    public virtual int[] NumOfPlayersNewGameOptions() => [2, 4];
}
