using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

abstract partial class TawlaTable
{
    const double Tumbling = 0.6;
    const int Dies = 90;

    /// <summary>The middle of the star on the player's side.</summary>
    const float StarX = 257;

    static SceneObject Dice()
    {
        SceneObject first = Die("Dice0", new(0.92f, 0.04f), -7, 5),
            second = Die("Dice1", new(0.94f, 0.04f), 9, -4);
        var starter = TawlaWhoStarts.Build();
        var roll = new GenericButton("Roll")
        {
            Surface = Theme.Buttons.Play,
            Term = "ingame.tawla.roll",
            Width = 268,
            Transform = { AnchoredPosition = new(StarX, 0) },
        };
        var dice = new TawlaDiceController
        {
            dice0 = first.Get<TawlaDiceAnimation>()!,
            dice1 = second.Get<TawlaDiceAnimation>()!,
            rollDiceButton = roll,
            uiWhoStarts = starter.Get<TawlaWhoStarts>()!,
        };
        roll.Button.Clicked.AddListener(dice.RollADice);
        roll.Object.ActiveSelf = false;
        starter.Transform.AnchoredPosition = new(0, 190);
        return new SceneObject("Dice")
        {
            Components = { dice },
            Children =
            {
                first,
                second,
                new SceneObject("Interface")
                {
                    Transform = { LocalScale = new(1 / TableLayout.UnitsInWorld) },
                    Components =
                    {
                        new Canvas
                        {
                            OverridesSorting = true,
                            SortingLayer = SortingLayer.InGame,
                            SortingOrder = 200,
                        },
                        new RayTester(),
                    },
                    Children = { starter, roll },
                },
            },
        };
    }

    /// <param name="beside">Where its twin lies after a double.</param>
    static SceneObject Die(string name, Vector2 beside, float angle, float twinAngle)
    {
        var tumbling = TumblingDie.Build(TawlaDiceAnimation.Size, Dies + 5);
        SceneObject face = DieFace.Build("Face", TawlaDiceAnimation.Size, Dies),
            twin = DieFace.Build("Double", TawlaDiceAnimation.Size, Dies);
        (face.Transform.Angle, twin.Transform.Angle, twin.Transform.AnchoredPosition) = (angle, twinAngle, beside);
        var animator = new Animator
        {
            Triggers =
            {
                ["roll"] = Tumble,
                ["double"] = static animator =>
                {
                    TawlaSounds.PlayDoubleDice();
                    return Grow(animator.Object.Find("Double")!, from: 0);
                },
                ["shake"] = static animator => animator.Object.Find("Face")!.Transform.ShakeScale(0.5, 0.25f),
                ["dice_won"] = static animator =>
                {
                    TawlaSounds.PlayDiceWon();
                    return Grow(animator.Object.Find("Face")!, from: 1.5f);
                },
            },
        };
        return new(name)
        {
            Components =
            {
                animator,
                new TawlaDiceAnimation
                {
                    animator = animator,
                    diceAnimationSprites = tumbling,
                    dice = face.Get<DieFace>()!,
                    doubleDice = twin.Get<DieFace>()!,
                },
            },
            Children = { tumbling, face, twin },
        };
    }

    static Tween Tumble(Animator animator) =>
        Tweens
            .Sequence()
            .Interval(Tumbling)
            .Call(animator.Object.Get<TawlaDiceAnimation>()!.SetImage)
            .Append(Grow(animator.Object.Find("Face")!, from: 1.12f));

    static Tween Grow(SceneObject face, float from) =>
        Tweens
            .To(face.Transform, _ => new Vector3(from), static (item, value) => item.LocalScale = value, Vector3.One, 0.16)
            .Ease(Ease.OutBack);
}
