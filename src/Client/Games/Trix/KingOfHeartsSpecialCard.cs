[assembly: Quorzel.StillToCome("Games/SpecialMoments/Trix/KingOfHeartsCardEffect")]

namespace Quorzel;

/// <summary>Lets players who own the effect play their king of hearts with it.</summary>
sealed class KingOfHeartsSpecialCard : Component
{
    SceneObject? effect;

    public void Init()
    {
        if (effect == null)
            effect = Resources.Load<Template>("Games/SpecialMoments/Trix/KingOfHeartsCardEffect")?.Create(Object);
    }
}
