namespace Quorzel;

/// <summary>Coloured cards and wild ones.</summary>
sealed class UnoCards : CardDesign
{
    public override int Faces => UnoHelpers.GetAllCards().Count;

    public override string Back => UnoCard.Folder + "back";

    public override string Face(int value, bool isClassic) => UnoHelpers.GetCard(value).Picture;

    public override string MiniFace(int value) => Face(value, isClassic: false);
}
