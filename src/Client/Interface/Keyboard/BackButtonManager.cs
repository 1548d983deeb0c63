namespace Quorzel;

/// <summary>An open thing that the back key closes.</summary>
/// <param name="OnBackButtonPressed">Told whether it was the key.</param>
public sealed record BackButtonRoute(Action<bool> OnBackButtonPressed, string ID);

/// <summary>Keeps what can be closed or left by the back key. A press concerns only what came last.</summary>
public sealed partial class BackButtonManager
{
    static readonly PerRun<List<BackButtonRoute>> actions = new(() => []);

    /// <summary>The last one is on top.</summary>
    public static IReadOnlyList<BackButtonRoute> ActionsList => actions.Value;

    public static void PushAction(Action<bool> action, string id) => actions.Value.Add(new(action, id));

    /// <summary>Removes all with that id.</summary>
    public static void RemoveAction(string id) => actions.Value.RemoveAll(action => action.ID == id);

    /// <summary>Puts it on top again.</summary>
    public static void Raise(string id)
    {
        var raised = actions.Value.FindAll(action => action.ID == id);
        RemoveAction(id);
        actions.Value.AddRange(raised);
    }

    public static BackButtonRoute? LastAction() => actions.Value.LastOrDefault();
}
