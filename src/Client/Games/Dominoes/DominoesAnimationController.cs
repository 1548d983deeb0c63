using System.Globalization;
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel.Games.Dominoes;

/// <summary>Counts what is left in each hand when a round ends, and carries the sum to the winner.</summary>
sealed class DominoesAnimationController : StateWidget
{
    const float BeforeCount = 1, Counting = 0.75f, Seen = 2.5f, Flight = 0.5f;

    protected override string[] events { get; } = ["change:gs:state"];

    public required SceneObject[] Values { get; init; }

    public required SceneObject Total { get; init; }

    /// <param name="places">Where the pips of each seat are counted.</param>
    public static SceneObject Build(Vector2[] places)
    {
        SceneObject[] values = [.. places.Select((place, seat) => Badge($"Pips{seat}", place, Theme.Title1, Theme.Night))];
        var total = Badge("Total", TableLayout.Current.Cloth.Middle, Theme.Display2, Theme.Buttons.Green.Image(Corners.Pill).Color);
        var result = new SceneObject("RoundResult") { Components = { new DominoesAnimationController { Values = values, Total = total } } };
        foreach (var part in values.Append(total))
            result.Children.Add(part);
        return result;
    }

    public override void Change()
    {
        if (GameStore.InState("between_hands") && GameStore.WasInState("in_hand"))
            StartRoutine(PlayScoreAnimation());
        else if (GameStore.InState("in_hand"))
            Hide();
    }

    protected override void Restore() => Hide();

    IEnumerator<Wait> PlayScoreAnimation()
    {
        Hide();
        yield return Wait.Seconds(BeforeCount);
        DominoesHelper.PlaySound("TilesTickingMany");
        for (var seat = 0; seat < GameStore.GetNumPlayers(); seat++)
        {
            var value = Values[GameStore.MapIndexToUIIndex(seat)];
            value.SetActive(true);
            var left = (GameStore.Read($"between_hand_stacks.p_{seat}") as JArray ?? []).Sum(tile => DominoesHelper.FaceOf((int)tile[1]!)?.Pips ?? 0);
            value.GetInChildren<Label>()!.DOTextInt(0, left, Counting);
        }
        yield return Wait.Seconds(Seen);
        if (GameStore.Read("track_scores") is not JArray { Count: > 0 } rounds || (int)rounds[^1]![1]! is not (>= 0 and var winner))
        {
            ToastMessage.ShowText(I18n.T("dominoes.nobody_wins"));
            yield break;
        }
        DominoesHelper.PlaySound("MergeValues");
        foreach (var value in Values)
            value.SetActive(false);
        Total.SetActive(true);
        Total.Transform.AnchoredPosition = TableLayout.Current.Cloth.Middle;
        Total.GetInChildren<Label>()!.Text = "+" + ((int)rounds[^1]![0]![winner]!).ToString(CultureInfo.InvariantCulture);
        yield return Wait.Seconds(Seen / 2);
        Total.Transform.AnchoredMoveTo(TableLayout.Current.Seats[GameStore.MapIndexToUIIndex(winner)].Middle, Flight);
        Total.Transform.ScaleTo(0.4f, Flight);
        yield return Wait.Seconds(Flight);
        Hide();
    }

    void Hide()
    {
        foreach (var part in Values.Append(Total))
            part.SetActive(false);
        Total.Transform.LocalScale = Vector3.One;
    }

    static SceneObject Badge(string name, Vector2 place, TypeStyle type, SkiaSharp.SKColor ground)
    {
        var text = type.Label(Theme.Ivory);
        text.Wraps = false;
        return new SceneObject(name)
        {
            ActiveSelf = false,
            Transform = { AnchoredPosition = place, Size = new(type.Size * 3, type.Size * 1.9f) },
            Components =
            {
                new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGame, SortingOrder = 2000 },
                new RoundedImage { Color = ground, Radius = Corners.Pill, OutlineColor = Theme.Brass, OutlineWidth = 3, TakesRays = false },
            },
            Children = { new SceneObject("Text") { Transform = { Size = new(type.Size * 3, type.Size * 1.6f) }, Components = { text } } },
        };
    }
}
