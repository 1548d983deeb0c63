namespace Quorzel;

/// <summary>An action of the typed path.</summary>
public interface IUniduxAction<out TActionType, out TPayload>
{
    TActionType ActionType { get; }
    TPayload Payload { get; }
}

public sealed class UniduxAction<TActionType, TPayload>(TActionType actionType, TPayload payload) : IUniduxAction<TActionType, TPayload>
{
    public TActionType ActionType { get; set; } = actionType;
    public TPayload Payload { get; set; } = payload;
}

public static class UniduxActionFactory
{
    public static UniduxAction<TActionType, TPayload> Create<TActionType, TPayload>(TActionType actionType, TPayload payload) =>
        new(actionType, payload);

    public static UniduxAction<TActionType, object> Create<TActionType>(TActionType actionType, params object[] payload) =>
        new(actionType, payload);
}
