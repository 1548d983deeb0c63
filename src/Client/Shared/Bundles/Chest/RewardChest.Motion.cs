using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

// How the chest breathes, leaps and lets its rewards out.
sealed partial class RewardChest
{
    /// <summary>Seconds from a tap until the reward comes out.</summary>
    const double Leap = 0.72;
    const double HintAfter = 2.5,
        HintFade = 0.33;

    /// <summary>Half the height of the canvas, from which all places follow.</summary>
    float Half => Transform.Size.Y / 2;

    /// <summary>Where it lies while a reward is shown above it, and once it is empty.</summary>
    float Low => ChestSize.Y / 2 + Theme.Space.ScreenMargin - Half;

    float Aside => Half * 0.44f;

    void ShowChest(string state) => chest.Sprite = Resources.Load<Sprite>($"Chests/{kind}-{state}");

    void Invite()
    {
        hint.Color = hint.Color.WithAlpha(0);
        hint.Transform.LocalScale = new(0);
        hint.FadeTo(1, HintFade).After(HintAfter);
        hint.Transform.ScaleTo(1, HintFade).After(HintAfter);
    }

    void Breathe() =>
        motions.Add(
            Tweens
                .Sequence()
                .Interval(1.25)
                .Append(chest.Transform.ScaleTo(new Vector3(1.08f, 0.97f, 1), 0.43))
                .Append(chest.Transform.ScaleTo(new Vector3(0.95f, 1.08f, 1), 0.166))
                .Append(chest.Transform.ScaleTo(1, 0.133))
                .Loop()
        );

    void Open()
    {
        Rest();
        ShowChest("ajar");
        var place = chest.Transform;
        (place.LocalScale, place.LocalPosition) = (new(1), default);
        reward.SetActive(false);
        motions.Add(
            Tweens
                .Sequence()
                .Append(place.ScaleTo(new Vector3(1.08f, 0.97f, 1), 0.56))
                .Append(place.ScaleTo(new Vector3(0.9f, 1.1f, 1), 0.16))
                .Insert(0.56, place.LocalMoveYTo(Low * 0.43f, 0.13))
                .Call(0.69, () => ShowChest("open"))
                .Call(Leap, LetOut)
                .Insert(Leap, place.LocalMoveYTo(Low, 0.23))
                .Insert(Leap, place.ScaleTo(1, 0.13))
                .Insert(0.85, place.ScaleXTo(1.13f, 0.1))
                .Insert(0.95, place.ScaleXTo(1, 0.1))
        );
    }

    void LetOut()
    {
        reward.SetActive(true);
        var place = picture.Transform;
        var above = Half * 0.36f;
        reward.Transform.AnchoredPosition = new(0, above);
        (place.LocalPosition, place.LocalScale) = (new(0, Low - above, 0), new(0.4f));
        title.Color = title.Color.WithAlpha(0);
        var group = picture.Object.Get<TransparencyGroup>()!;
        group.Alpha = 0;
        motions.Add(
            Tweens
                .Sequence()
                .Append(place.LocalMoveYTo(0, 0.33))
                .Insert(0, place.ScaleTo(0.89f, 0.26))
                .Insert(0, group.FadeTo(1, 0.4))
                .Insert(0.26, place.ScaleTo(1, 0.46))
                .Insert(0.4, title.FadeTo(1, 0.35))
        );
    }

    void Settle()
    {
        Rest();
        ShowChest(rewards.Count > 0 ? "emptied" : "closed");
        chest.Transform.ScaleTo(0.75f, 0.33);
        chest.Transform.LocalMoveYTo(Aside, 0.33);
    }

    void Rest()
    {
        motions.ForEach(motion => motion.Kill());
        motions.Clear();
    }
}
