using Quorzel.Models;

namespace Quorzel;

public partial class CardsController
{
    const int Deck = 54;

    static readonly string[] suits = ["hearts", "spades", "diamonds", "clubs"];
    static readonly string[] ranks = ["2", "3", "4", "5", "6", "7", "8", "9", "10", "j", "q", "k", "a"];
    static readonly string[] names = [.. suits.SelectMany(suit => ranks.Select(rank => $"{suit}-{rank}")), "joker-1", "joker-2"];

    /// <param name="value">−1 is the back.</param>
    /// <param name="stackName">For games whose cards look different in some stacks.</param>
    public virtual Sprite? GetCardSprite(int value, string stackName) =>
        value == -1 ? Load("backs/night") : IsDefaultCard() ? GetQuorzelCardSprite(value) : Load("classic/" + names[value % Deck]);

    /// <summary>The usual face, whatever the player prefers.</summary>
    public Sprite? GetQuorzelCardSprite(int value) => Load("faces/" + names[value % Deck]);

    public Sprite? GetMiniCardSprite(int value) => Load(value == -1 ? "backs/night" : "mini/" + names[value % Deck]);

    public bool IsDefaultCard() =>
        UniduxWrapper.State.GetState<SettingsState>().cardStyle != LocalConsts.CardStyle.Classic || GameStore.gameModule?.HasCardStyle() != true;

    /// <summary>Reads one face in each frame, so that none holds up the deal.</summary>
    IEnumerator<Wait> LoadFaces()
    {
        for (var value = 0; value < Math.Min(cardsCount, Deck); value++)
        {
            GetCardSprite(value, "");
            yield return Wait.NextFrame;
        }
    }

    static Sprite? Load(string picture) => Resources.Load<Sprite>("Cards/" + picture);
}
