using Newtonsoft.Json;
using Quorzel.Rules.Uno;

namespace Quorzel;

/// <summary>A card of the list that ships with the application. Its place there is the value by which the state names it.</summary>
public sealed class UnoCard
{
    internal const string Folder = "Sprites/Cards/Uno/";

    /// <summary>Empty for wild cards.</summary>
    public string color = "";

    public string name = "";
    public int value;

    /// <summary>The colour that was named for a wild card, as long as it lies on the discard pile.</summary>
    [JsonIgnore]
    public string Chosen { get; set; } = "";

    [JsonIgnore]
    public Face Face => new(color, name);

    [JsonIgnore]
    public string Picture =>
        Folder
        + (
            color != "" ? $"{color}_{name}"
            : Chosen != "" ? $"{name}_{Chosen}"
            : name
        );
}
