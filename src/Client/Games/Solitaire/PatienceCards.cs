using System.Numerics;

namespace Quorzel;

/// <summary>Rank and suit stand along the top, so cards can be read that lie under others.</summary>
sealed class PatienceCards : CardDesign
{
    public override Vector2 Size => new(2.94f, 4.12f);

    public override string Face(int value, bool isClassic) => "Cards/patience/" + base.Face(value, isClassic).Split('/')[^1];
}
