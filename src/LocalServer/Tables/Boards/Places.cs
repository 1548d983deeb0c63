using Newtonsoft.Json.Linq;
using Quorzel.Rules.Boards;

namespace Quorzel.LocalServer.Tables.Boards;

/// <summary>Squares as they travel: [row, column].</summary>
static class Places
{
    public static JArray Write(Square square) => new(square.Row, square.Column);

    /// <summary>Null for anything else.</summary>
    public static Square? Read(JToken? place) =>
        place is JArray { Count: 2 } && place.All(part => part.Type == JTokenType.Integer) && Square.Exists((int)place[0]!, (int)place[1]!)
            ? new((int)place[0]!, (int)place[1]!)
            : null;
}
