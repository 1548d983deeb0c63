using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>What a player sees of a table.</summary>
static class TablePicture
{
    /// <summary>The whole state comes again, and nothing may look different.</summary>
    /// <param name="moment">What is on, for the message.</param>
    public static void AssertSameAfterReload(TestHost host, string moment)
    {
        byte[] before;
        string situation;
        do
        {
            // Some motions rest for a second in between.
            host.Seconds(2);
            situation = Situation;
            before = Settled(host);
            var hasCome = false;
            GameStore.OnSetGS.Add(_ => hasCome = true);
            GameStore.ReloadGame(false);
            host.Until(() => hasCome, "the state", 60);
            host.Seconds(2);
        }
        // Word of what others did before was still on its way.
        while (situation != Situation);
        var different = Difference(Settled(host), before);
        Assert.True(different == 0, $"{moment}: {different} values differ");
    }

    /// <summary>Whose turn it is, and how many cards each player holds.</summary>
    static string Situation =>
        $"{GameStore.Read("state")} {GameStore.GetCurrentPlayerTurnIndex} {string.Join(' ', Enumerable.Range(0, GameStore.GetNumPlayers()).Select(seat => GameStore.GetStack($"stack_p_{seat}").Count))}";

    /// <summary>Once cards have come to rest and the players' pictures have arrived.</summary>
    static byte[] Settled(TestHost host)
    {
        var last = Take(host);
        for (var tries = 0; tries < 10; tries++)
        {
            var next = Take(host);
            if (Difference(next, last) == 0)
                return next;
            last = next;
        }
        return last;
    }

    static int Difference(byte[] one, byte[] other) => one.Zip(other).Count(pixel => Math.Abs(pixel.First - pixel.Second) > 8);

    /// <summary>Without the time that is left, and without hints and arrows, which move by themselves.</summary>
    static byte[] Take(TestHost host)
    {
        foreach (var hint in Scenes.FindAll<TimedTooltip>())
            hint.Object.ActiveSelf = false;
        foreach (var arrow in Scenes.FindAll<TurnArrow>())
            arrow.Object.ActiveSelf = false;
        GameStore.UpdateKeys(
            [new JArray("change", new JArray("timeouts"), new JArray(false, false, false, false))],
            silent: true,
            fromRecording: false
        );
        host.Seconds(0.5);
        return host.Picture();
    }
}
