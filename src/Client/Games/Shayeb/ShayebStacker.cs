namespace Quorzel;

/// <summary>A pair that makes room for a later one is gone.</summary>
sealed class ShayebStacker : MeldStacker
{
    protected override void Draw()
    {
        base.Draw();
        if (!IsMeld)
            return;
        foreach (var card in Object.GetAllInChildren<CardController>().Except(cards.ConvertAll(CardOf)).ToArray())
            card.Object.SetParent(cardsController!.Object);
        Lay();
    }
}
