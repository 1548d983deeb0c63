using Quorzel.Interface;

namespace Quorzel;

public sealed partial class GameOptionsPopUp
{
    public required TextLabel gid { get; init; }
    public required LocalizedText name { get; init; }
    public required TextLabel creator { get; init; }
    public required TextLabel level { get; init; }
    public required TextLabel timeout { get; init; }
    public required TextLabel finalScore { get; init; }
    public required TextLabel password { get; init; }
    public required RoundedImage allowKicking { get; init; }
    public required RoundedImage noLeaving { get; init; }
    public required RoundedImage qoyod { get; init; }
    public required LocalizedText gameTypeValueLocalize { get; init; }

    public static SceneObject Build()
    {
        var (game, type, id, creator, level, seconds, score, password) = (
            Value(),
            Value(),
            Value(),
            Value(),
            Value(),
            Value(),
            Value(),
            Value()
        );
        var (kicking, leaving, qoyod) = (Mark(), Mark(), Mark());
        return new PopupPanel("GameOptionsPopUp", "info")
        {
            Components =
            {
                new GameOptionsPopUp
                {
                    gid = id.Label,
                    name = game.Component,
                    creator = creator.Label,
                    level = level.Label,
                    timeout = seconds.Label,
                    finalScore = score.Label,
                    password = password.Label,
                    allowKicking = kicking,
                    noLeaving = leaving,
                    qoyod = qoyod,
                    gameTypeValueLocalize = type.Component,
                },
            },
            Children =
            {
                PopupPanel.Header("ingame.about_table"),
                PopupPanel.Field(
                    "Options",
                    Row("create_game.game", game),
                    Row("ingame.about_table.type", type),
                    Row("create_game.final_score", score),
                    Row("ingame.about_table.seconds", seconds),
                    Row("ingame.about_table.creator", creator),
                    Row("create_game.min_level", level),
                    Row("ingame.password.hint", password),
                    Row("create_game.qoyod", qoyod.Object),
                    Row("create_game.kick", kicking.Object),
                    Row("create_game.no_leaving", leaving.Object),
                    Row("ingame.about_table.number", id)
                ),
            },
        };
    }

    static SceneObject Row(string term, SceneObject value) =>
        new Row(term, Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Children =
            {
                new Words("Name", Theme.Body2, Theme.Mist, atStart: true, wraps: true) { Term = term, Grows = true },
                value,
            },
        };

    static Words Value() => new("Value", Theme.Body2_Bold, Theme.Ivory);

    /// <summary>Says whether an option is on.</summary>
    static RoundedImage Mark()
    {
        var mark = new RoundedImage { Radius = Corners.Pill, TakesRays = false };
        _ = new SceneObject("Mark")
        {
            Components =
            {
                mark,
                new HorizontalGroup { Padding = new(Theme.Space.BetweenBlocks, 4) },
            },
            Children = { new Words("Text", Theme.Caption1, Theme.Ink) { Components = { new LocalizedText() } } },
        };
        return mark;
    }
}
