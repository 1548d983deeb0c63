using Quorzel.Interface;

namespace Quorzel.Divisions;

/// <summary>Stands on the road where the player is between two levels.</summary>
sealed class RoadScore : Component
{
    const float Height = 112,
        FromPicture = 12,
        FromBadges = 200,
        Nearly = 0.9f,
        Hardly = 0.001f;

    public required PlayerPicture Picture { get; init; }
    public required Label Points { get; init; }
    public required LocalizedText Left { get; init; }

    public static SceneObject Build()
    {
        var score = new RoadScore
        {
            Picture = new(88),
            Points = Theme.Title1.Label(Theme.Ink),
            Left = new(),
        };
        return new Row("Score", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            Transform =
            {
                AnchorMin = new(0.5f, 0),
                AnchorMax = new(0.5f, 0),
                Size = new(0, Height),
            },
            Padding = I18n.IsCurrentLangRTL()
                ? new(Theme.Space.InsideWide, FromPicture, 0, 0)
                : new(FromPicture, Theme.Space.InsideWide, 0, 0),
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Brass,
                    Radius = Corners.Pill,
                    Shadow = Theme.Rest,
                    TakesRays = false,
                },
                new ContentFitter { Width = Fit.Preferred },
                score,
            },
            Children =
            {
                score.Picture,
                new Column("Texts", alignment: Alignment.MiddleCenter)
                {
                    Children =
                    {
                        new SceneObject("Points") { Components = { score.Points } },
                        new SceneObject("Left") { Components = { Theme.Caption2.Label(Theme.Ink), score.Left } },
                    },
                },
            },
        };
    }

    /// <param name="next">The level that comes next; none for whoever has reached the last.</param>
    /// <param name="progress">The part of the way to it, from 0 to 1. Near a level the badge has the place.</param>
    /// <param name="level">The height of the player's own.</param>
    public void Show(int points, Level? next, float progress, float level)
    {
        Object.SetActive(next is not null && progress is >= Hardly and < Nearly);
        Points.Text = Item.GetScoreFormat(points);
        Transform.AnchoredPosition = new(0, level + float.Lerp(FromBadges, Item.Height - FromBadges, progress));
        if (next is null || SignedIn.User is not { } player)
            return;
        Picture.Component.SetUser(player);
        Left.SetParameter("POINTS", Item.GetScoreFormat(next.min_points - points));
        Left.SetParameter("LEVEL", I18n.TFixer(next.name ?? ""));
        Left.Term = "divisions.left_to_level";
    }
}
