/*
 * Registers a template for each look and place while the program loads, so that a moment's effect
 * can be asked for by its address alone. A template holds a builder that turns the look into a
 * tree: one child for each emitter, plus a sound or a closing frame where the place has one.
 * Nothing in the tree plays by itself; a SpecialMomentEffect put on its root gathers the emitters
 * and sounds and starts them. The builders for the held and the landed card are also called
 * directly by the preview, which puts all three on one card.
 */
[assembly: AtLoad<Quorzel.Games.SpecialMoments.MomentContent>]

namespace Quorzel.Games.SpecialMoments;

/// <summary>The effects that ship with the client: every look has one for each place.</summary>
abstract class MomentContent : IAtLoad
{
    /// <summary>Of players' pictures, in the interface.</summary>
    const float PictureWidth = 170;

    const float FrameMargin = 0.12f,
        FrameWidth = 0.1f,
        FrameRadius = 0.3f;

    static float CardWidth => CardDesign.Current.Size.X;

    /// <summary>
    /// The table's area comes to 4.6 x 170 = 782 by 6 x 170 = 1020, and 50 particles a second for
    /// 0.6 seconds make about 30. The card's effects are measured by the card's width instead, as
    /// they become children of the card.
    /// </summary>
    public static void AtLoad()
    {
        foreach (var look in MomentLook.All)
        {
            Add(look, SpecialMomentsHelper.ChargingKey, Charging);
            Add(look, SpecialMomentsHelper.ChargedKey, Charged);
            Add(look, SpecialMomentsHelper.CardKey, OnCard);
            Add(look, SpecialMomentsHelper.TableKey, static look =>
                Effect(
                    look.Particles(
                        PictureWidth,
                        new(0.1f, 1),
                        new(0.1f, 0.24f),
                        new(0.6f, 1.1f),
                        rate: 50,
                        duration: 0.6f,
                        area: new(4.6f, 6)
                    )
                )
            );
            Add(look, SpecialMomentsHelper.PlayerAreaKey, static look =>
                Effect(look.Particles(PictureWidth, new(0.5f, 2), new(0.1f, 0.25f), new(0.5f, 0.9f), burst: 18))
            );
            Add(look, SpecialMomentsHelper.PlayerAvatarKey, static look =>
                Effect(
                    look.Flash(1.5f * PictureWidth, 0.5f),
                    look.Particles(PictureWidth, new(0.9f, 1.8f), new(0.1f, 0.22f), new(0.5f, 1), burst: 22)
                )
            );
            Add(look, SpecialMomentsHelper.PreviewKey, SpecialMomentPreviewAnimator.Build);
        }
    }

    /// <summary>Rises from a card that is held, within a line that closes round it.</summary>
    public static SceneObject Charging(MomentLook look)
    {
        // This one image goes both to the frame, which sets its fill, and to the child that draws
        // it. It has to be the same object, or the charge would advance without the line closing.
        // It starts at 0, so no line shows before the first UpdateFill.
        var line = new RoundedImage
        {
            IsHollow = true,
            OutlineColor = look.Light,
            OutlineWidth = FrameWidth,
            Radius = FrameRadius,
            TakesRays = false,
            FillMethod = FillMethod.Radial,
            FillFrom = Side.Top,
            FillAmount = 0,
        };
        var effect = Effect(
            look.Particles(CardWidth, new(0.1f, 0.6f), new(0.07f, 0.18f), new(0.5f, 0.9f), rate: 22, area: new(1.1f, 1.45f))
        );
        effect.Children.Add(
            new("Frame")
            {
                Components = { new SpecialMomentFrame { fillImage = line } },
                Children =
                {
                    new("Fill")
                    {
                        // The margin counts on both sides: 2 x 0.12 adds 0.24 to width and height,
                        // which leaves 0.12 between card and line all round.
                        Transform = { Size = CardDesign.Current.Size + new System.Numerics.Vector2(2 * FrameMargin) },
                        Components = { line },
                    },
                },
            }
        );
        return effect;
    }

    public static SceneObject Charged(MomentLook look) =>
        Effect(
            look.Flash(2.6f * CardWidth, 0.6f),
            look.Particles(CardWidth, new(0.6f, 1.6f), new(0.1f, 0.22f), new(0.4f, 0.8f), burst: 16, rate: 30, area: new(0.9f, 1.2f))
        );

    /// <summary>
    /// Sends everything out in one burst, with no rate, as the hit is a single instant. The clip is
    /// found by the look's name, so "sparks" needs "Sounds/SpecialMoments/sparks".
    /// </summary>
    public static SceneObject OnCard(MomentLook look)
    {
        var effect = Effect(
            look.Flash(2.4f * CardWidth, 0.5f),
            look.Particles(CardWidth, new(1, 4.5f), new(0.12f, 0.3f), new(0.6f, 1.1f), burst: 36)
        );
        effect.Components.Add(new SoundSource { Clip = Resources.Load<SoundClip>("Sounds/SpecialMoments/" + look.Name) });
        return effect;
    }

    static SceneObject Effect(params ReadOnlySpan<ParticleEmitter> emitters)
    {
        var effect = new SceneObject("Effect");
        foreach (var emitter in emitters)
            effect.Children.Add(new("Particles") { Components = { emitter } });
        return effect;
    }

    /// <summary>
    /// The look "sparks" at the place "card" is registered as "SpecialMoments/sparks/card". Only
    /// the builder is stored here.
    /// </summary>
    static void Add(MomentLook look, string place, Func<MomentLook, SceneObject> build) =>
        Resources.Register(new Template($"SpecialMoments/{look.Name}/{place}", () => build(look)));
}
