using System.Numerics;

namespace Quorzel;

/// <summary>Properties, money and actions, with small square ones for popups.</summary>
sealed class DealCardDesign(DealGame game) : CardDesign
{
    public override Vector2 Size => new(3.75f, 4.95f);

    public override int Faces => game.List.All.Count;

    public override string Back => "Sprites/Deal/back";

    public override string Cover => "Sprites/Deal/cover";

    public override string Face(int value, bool isClassic) => PathOf("Cards", value);

    public override string MiniFace(int value) => PathOf("MinCards", value);

    string PathOf(string folder, int value)
    {
        var card = game.List[value];
        return $"Sprites/{folder}/{game.Rules.Module}/{game.FaceFolder}{card.Type}/{card.Picture}";
    }
}
