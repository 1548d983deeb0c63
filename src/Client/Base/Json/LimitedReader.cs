using Newtonsoft.Json;

namespace Quorzel;

/// <summary>Gives up on a text of countless small parts: two letters of it can take a hundred times their room.</summary>
sealed class LimitedReader(TextReader source) : JsonTextReader(source)
{
    const int MostParts = 250_000;

    int parts;

    public override bool Read() => ++parts <= MostParts ? base.Read() : throw new JsonReaderException("There are too many values");
}
