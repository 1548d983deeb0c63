using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;

namespace Quorzel.LocalServer.Tables.Cards;

/// <param name="Id">The card object that clients use for it all hand long; it tells nothing of the card.</param>
sealed record DealtCard(int Id, Card Card)
{
    const int Hidden = -1;

    public JToken Describe(bool isSeen) => new JObject { ["id"] = Id, ["val"] = ValueFor(isSeen) };

    public int ValueFor(bool isSeen) => isSeen ? Card.Value : Hidden;
}
