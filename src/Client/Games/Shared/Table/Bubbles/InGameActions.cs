using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Moves that a button makes.</summary>
public class InGameActions : Component
{
    public virtual void PassTurn() => GameStore.UpdateGameState(new JObject { ["action"] = "pass" });
}
