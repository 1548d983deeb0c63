using Quorzel.Interface;

namespace Quorzel;

public sealed partial class GameOptionsPopUp
{
    public required Label gid { get; init; }
    public required LocalizedText name { get; init; }
    public required Label creator { get; init; }
    public required Label level { get; init; }
    public required Label timeout { get; init; }
    public required Label finalScore { get; init; }
    public required Label password { get; init; }
    public required RoundedImage allowKicking { get; init; }
    public required RoundedImage noLeaving { get; init; }
    public required RoundedImage qoyod { get; init; }
    public required LocalizedText gameTypeValueLocalize { get; init; }

    public static SceneObject Build()
    {
        var (game, type) = (new LocalizedText(), new LocalizedText());
        var (id, creator, level, seconds, score, password) = (Value(), Value(), Value(), Value(), Value(), Value());
        var (kicking, leaving, qoyod) = (Mark(), Mark(), Mark());
        return new PopupPanel("GameOptionsPopUp", "info")
        {
            Components =
            {
                new GameOptionsPopUp
                {
                    gid = id,
                    name = game,
                    creator = creator,
                    level = level,
                    timeout = seconds,
                    finalScore = score,
                    password = password,
                    allowKicking = kicking,
                    noLeaving = leaving,
                    qoyod = qoyod,
                    gameTypeValueLocalize = type,
                },
            },
            Children =
            {
                PopupPanel.Header("ingame.about_table"),
                PopupPanel.Field(
                    "Options",
                    Row("create_game.game", Named(game)),
                    Row("ingame.about_table.type", Named(type)),
                    Row("create_game.final_score", Plain(score)),
                    Row("ingame.about_table.seconds", Plain(seconds)),
                    Row("ingame.about_table.creator", Plain(creator)),
                    Row("create_game.min_level", Plain(level)),
                    Row("ingame.password.hint", Plain(password)),
                    Row("create_game.qoyod", qoyod.Object),
                    Row("create_game.kick", kicking.Object),
                    Row("create_game.no_leaving", leaving.Object),
                    Row("ingame.about_table.number", Plain(id))
                ),
            },
        };
    }

    static SceneObject Row(string term, SceneObject value)
    {
        var name = OptionRow.Line("Name", Theme.Body2.Label(Theme.Mist), term);
        name.Components.Add(new LayoutElement { FlexibleWidth = 1 });
        return new Row(term, Theme.Space.BetweenBlocks, Alignment.MiddleCenter) { Children = { name, value } };
    }

    static SceneObject Plain(Label value) => new("Value") { Components = { value, new Upright() } };

    static SceneObject Named(LocalizedText value)
    {
        var text = Plain(Value());
        text.Components.Add(value);
        return text;
    }

    static Label Value()
    {
        var label = Theme.Body2_Bold.Label(Theme.Ivory);
        label.Wraps = false;
        return label;
    }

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
            Children = { new SceneObject("Text") { Components = { Theme.Caption1.Label(Theme.Ink), new LocalizedText(), new Upright() } } },
        };
        return mark;
    }
}
