using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Tells on the board what the first throw is about, and who has won it.</summary>
sealed class TawlaWhoStarts : Component
{
    const int AboveDice = 200;
    const float Height = 112,
        Pop = 0.3f;

    public required LocalizedText text { get; init; }

    public static SceneObject Build()
    {
        var text = new Words("Text", Theme.Headline2, Theme.BrassLight) { Term = "ingame.tawla.who_starts" };
        return new SceneObject("WhoStarts")
        {
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AboveDice,
                },
                Theme.ChosenPill.Image(takesRays: false),
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(56, 20) },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                new TawlaWhoStarts { text = text.Component },
            },
            Transform = { Size = new(0, Height) },
            Children = { text },
        };
    }

    public void Ask() => text.Term = "ingame.tawla.who_starts";

    public void Tell(int seat)
    {
        text.SetParameter("USER", (GameStore.GetPlayer(seat) as JObject)?["login"].ToText() ?? "");
        text.Term = GameStore.IAmPlaying() && seat == GameStore.GetMyIndex() ? "ingame.tawla.you_start" : "ingame.tawla.other_starts";
        Transform.LocalScale = new(Theme.Motion.PopupFrom);
        Transform.ScaleTo(1, Pop).Ease(Ease.OutBack);
    }
}
