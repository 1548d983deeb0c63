using Quorzel.Models;

namespace Quorzel;

public partial class CardsController
{
    /// <param name="value">−1 is the back.</param>
    /// <param name="stackName">For games whose cards look different in some stacks.</param>
    public virtual Sprite? GetCardSprite(int value, string stackName) =>
        Resources.Load<Sprite>(value == -1 ? CardDesign.Current.Back : CardDesign.Current.Face(value, isClassic: !IsDefaultCard()));

    /// <summary>The usual face, whatever the player prefers.</summary>
    public Sprite? GetQuorzelCardSprite(int value) => Resources.Load<Sprite>(CardDesign.Current.Face(value, isClassic: false));

    public Sprite? GetMiniCardSprite(int value) =>
        Resources.Load<Sprite>(value == -1 ? CardDesign.Current.Back : CardDesign.Current.MiniFace(value));

    public bool IsDefaultCard() =>
        UniduxWrapper.State.GetState<SettingsState>().cardStyle != LocalConsts.CardStyle.Classic
        || GameStore.gameModule?.HasCardStyle() != true;

    /// <summary>Reads one face in each frame, so that none holds up the deal.</summary>
    IEnumerator<Wait> LoadFaces()
    {
        for (var value = 0; value < Math.Min(cardsCount, CardDesign.Current.Faces); value++)
        {
            GetCardSprite(value, "");
            yield return Wait.NextFrame;
        }
    }
}
