/*
 * Builds and drives a row of small icons with two explaining texts and a pool badge. Build makes
 * the parts once, and Show only switches them on or off, so one row can serve several competitions
 * in turn. The pool's name is set at once, while its icon is loaded in the background. Show's
 * result lets a caller hide the row when it has nothing to show.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Small signs for what is special about a competition. A single one says what it means.</summary>
sealed class CompetitionSigns : Component
{
    const float IconSize = 40;

    /// <summary>
    /// Ordered as quick, closed, partner, code. Show matches them by index with its flags, so both
    /// arrays must change together.
    /// </summary>
    public required IReadOnlyList<SceneObject> signs { get; init; }
    public required SceneObject oneRoundText { get; init; }
    public required SceneObject closedDoublingText { get; init; }
    public required SceneObject poolState { get; init; }
    public required Image poolIcon { get; init; }
    public required Label poolText { get; init; }

    /// <summary>The picture that was asked for last.</summary>
    string? poolUrl;

    public static SceneObject Build(Alignment alignment = Alignment.MiddleLeft)
    {
        // The pool icon starts without a picture, which ShowCalling loads when a competition has a
        // pool.
        var (quick, closed, pool, poolName) = (
            Words("competitions.signs.one_round"),
            Words("competitions.signs.closed_doubling"),
            new Icon(null, Theme.Ivory, IconSize, "Calling"),
            Theme.Caption1.Label(Theme.Mist)
        );
        poolName.Wraps = false;
        var state = new Row("Pool", 8) { Children = { pool, new Words("Name", poolName) } };
        SceneObject[] signs =
        [
            new Icon("quick", Theme.Brass, IconSize),
            new Icon("lock", Theme.Brass, IconSize),
            new Icon("partner", Theme.Brass, IconSize),
            new Icon("code", Theme.Brass, IconSize),
        ];
        // Each text stands right after the icon it explains, so the children mix icons and texts
        // while signs holds the icons alone.
        return new Row("Signs", 12, alignment)
        {
            Components =
            {
                new CompetitionSigns
                {
                    signs = signs,
                    oneRoundText = quick,
                    closedDoublingText = closed,
                    poolState = state,
                    poolIcon = pool.Image,
                    poolText = poolName,
                },
            },
            Children = { signs[0], quick, signs[1], closed, signs[2], signs[3], state },
        };
    }

    /// <returns>Whether there is anything to show.</returns>
    public bool Show(Competition competition, bool withTexts = true)
    {
        // A quick competition gets the sign only if it has rounds as well.
        var (isQuick, isClosed) = (
            CompetitionsHelper.IsQuickCompetition(competition) && CompetitionsHelper.HasRounds(competition),
            competition.close_doubled_cards == true
        );
        // Comparing a nullable flag with true turns null into false, so an unset one shows no
        // sign.
        bool[] shown = [isQuick, isClosed, competition.with_ai_partnering == true, competition.join_code_competition];
        for (var i = 0; i < shown.Length; i++)
            signs[i].SetActive(shown[i]);
        // Quick alone shows its text and closed alone shows the other; with both, two icons appear
        // without words. The partner and code signs do not affect this.
        oneRoundText.SetActive(withTexts && isQuick && !isClosed);
        closedDoublingText.SetActive(withTexts && isClosed && !isQuick);
        poolState.SetActive(competition.pool_options is not null);
        // Not awaited, so Show can return its answer before the icon has loaded.
        if (competition.pool_options is { } calling)
            ShowCalling(calling).Forget();
        // The pool is not among the four flags, so it is asked for separately: four times false
        // with a pool still gives true.
        return competition.pool_options is not null || shown.Contains(true);
    }

    async Task ShowCalling(PoolOptions calling)
    {
        poolText.Text = I18n.T(calling.calling_type_term ?? "");
        // Kept before the wait so that a later call can replace it. If A is asked for, then B, and
        // A arrives last, poolUrl is B and A's picture is dropped.
        poolUrl = calling.calling_type_url;
        var sprite = await ImageLoader.LoadSpriteAsync(calling.calling_type_url);
        // The component may have been destroyed during the load, so that is checked before the
        // icon is touched.
        if (this != null && poolUrl == calling.calling_type_url)
            poolIcon.Sprite = sprite;
    }

    static SceneObject Words(string term)
    {
        return new Words("Text", Theme.Caption1, Theme.Mist) { Term = term };
    }
}
