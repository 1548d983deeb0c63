/*
 * Builds an object 620 above its anchor and puts a star emitter on it only if the local player has
 * won; otherwise the object comes back without one.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.Games.Pool.PoolPreSummaryEffect>("Prefabs/Popups/Games/PreSummaryEffects/PoolPreSummaryEffect")]

namespace Quorzel.Games.Pool;

/// <summary>Stars fall over the table of whoever has won.</summary>
abstract class PoolPreSummaryEffect : ITemplate
{
    public static SceneObject Build()
    {
        var effect = new SceneObject("PoolPreSummaryEffect") { Transform = { AnchoredPosition = new(0, 620) } };
        if (GameStore.iAmWinner())
        {
            // Stars start in a band 1500 wide and 40 high and live 2.4 to 3.6 seconds. The last
            // colour is transparent, so they fade out instead of vanishing at once.
            effect.Components.Add(
                new ParticleEmitter
                {
                    Sprite = Resources.Load<Sprite>("Icons/star"),
                    Area = new(1500, 40),
                    Rate = 34,
                    Lifetime = new(2.4f, 3.6f),
                    Speed = new(20, 90),
                    Gravity = 260,
                    Size = new(14, 34),
                    ColorOverLife = [Theme.BrassLight, Theme.Brass, Theme.Brass.WithAlpha(0)],
                    Spin = new(-140, 140),
                }
            );
        }
        return effect;
    }
}
