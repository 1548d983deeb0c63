using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>A state on the client's table, without a server or a screen.</summary>
public abstract class TableStage : IDisposable
{
    protected const long Me = 7;

    readonly List<string> fired = [];

    internal ClientHost Host { get; } = new();

    protected TableStage()
    {
        Scenes.Place(new SceneObject("InGame") { Components = { new GameEventManager() } });
        var settings = UniduxWrapper.State.GetState<SettingsState>();
        (settings.user, settings.user_settings) = (new() { id = Me }, new());
    }

    public void Dispose()
    {
        Host.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Opens a table of Vavader, unless told otherwise.</summary>
    protected static void Open(string members, string module = "Vavader", int players = 4, int me = 0)
    {
        var state = (JObject)Json.Parse("{" + members + "}");
        state["id"] = 4711;
        state["module"] ??= "Games::" + module;
        state["num_players"] = players;
        state["players_info"] ??= new JArray(
            Enumerable.Range(0, players).Select(seat => new JObject { ["id"] = seat == me ? Me : 100 + seat })
        );
        GameStore.SetGS(state, silent: true);
    }

    /// <summary>Applies changes written as "path = value".</summary>
    protected static void Apply(params string[] changes) =>
        GameStore.UpdateKeys(
            [
                .. changes
                    .Select(change => change.Split(" = "))
                    .Select(parts => new JArray("change", new JArray(parts[0].Split('.')), Json.Parse(parts[1]))),
            ],
            silent: true,
            fromRecording: false
        );

    /// <summary>Which of these events the action fires, in order.</summary>
    protected string[] Fired(Action action, params string[] names)
    {
        fired.Clear();
        foreach (var name in names)
            GameEventManager.On("change:gs:" + name, () => fired.Add(name));
        action();
        return [.. fired];
    }
}
