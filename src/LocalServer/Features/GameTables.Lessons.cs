using Quorzel.LocalServer.Sockets;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

// Some games teach themselves at a player's first table.
sealed partial class GameTables
{
    /// <summary>Nobody should lose a lesson for thinking.</summary>
    const int TimeToLearn = 300;

    static readonly string[] taught = ["Handgame", "Concan", "Banakil"];

    GameSetup Teach(SocketCall call, GameSetup setup)
    {
        var learned = RecordOf<Learned>(call.Connection.Player!).Games;
        var isDue = State.Options.Lessons switch
        {
            Lessons.Always => true,
            Lessons.Once => !learned.Contains(setup.Module),
            _ => false,
        };
        if (!isDue || !taught.Contains(setup.Module)) return setup;
        if (learned.Add(setup.Module)) Save();
        return new(setup.Module, State.Random, new() { ["num_players"] = 2, ["play_timeout"] = TimeToLearn }) { Quick = true, Wanted = setup };
    }

    sealed class Learned
    {
        public HashSet<string> Games { get; set; } = [];
    }
}
