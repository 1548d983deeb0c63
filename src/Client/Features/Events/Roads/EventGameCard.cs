using Quorzel.Interface;

namespace Quorzel;

/// <summary>Which game an event is played in, and what else belongs to it at the end of the row.</summary>
sealed class EventGameCard : Component
{
    const float Height = 136,
        PictureSize = 104;
    const double Coming = 0.5;

    string shown = "";

    public required Image Picture { get; init; }
    public required ListRow Row { get; init; }

    public static SceneObject Build(string detailsTerm, params ReadOnlySpan<SceneObject> end)
    {
        var picture = new Image { Color = SkiaSharp.SKColors.Transparent, TakesRays = false };
        var row = new ListRow("Game") { Start = new Artwork("Picture", picture, PictureSize), Surface = Theme.Panel };
        row.Title.Text = "";
        row.DetailsTerm = detailsTerm;
        row.Height = Height;
        foreach (var part in end)
            row.End.Add(part);
        row.Components.Add(new EventGameCard { Picture = picture, Row = row });
        return row;
    }

    public void Show(string game)
    {
        if (game == shown)
            return;
        shown = game;
        (Picture.Sprite, Picture.Color) = (Resources.Load<Sprite>("SquareGameIcons/" + game), SkiaSharp.SKColors.White);
        Row.Title.Text = I18n.T("games." + game);
        Picture.Transform.LocalScale = new(0.4f);
        Picture.Transform.ScaleTo(1, Coming).Ease(Ease.OutBack);
    }
}
