/*
 * Measures the frames in which another player's profile page opens and closes, ten times over.
 * Scripted web answers stand ready before the first opening: addresses with "users" in their path
 * get Player, others an empty object. The signed-in user has id 1 and the page asks for id 7, so
 * it is not the user's own.
 */
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.UserProfile;

namespace Quorzel.Bench;

/// <summary>One player's page after another, of people who have everything.</summary>
static class OpeningProfile
{
    /// <summary>
    /// Together they make 900 frames. Pages open at frames 0, 90, 180 and so on, and are dismissed
    /// at 80, 170 and so on, which leaves ten frames for closing before the next one.
    /// </summary>
    const int Openings = 10,
        Between = 90;

    const string Player = """
        {"user":{"id":7,"login":"Huda","avatar":"q:default","level":38,"bio":"Coffee first","profile_badges":[1,2,3],"group":{"id":4,"name":"Jasmine","members_count":38},
        "profile_settings":{"show_bio":true,"allow_enlarge_avatar":true}}}
        """;

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(1080, 1620);
        stage.Host.Load(typeof(UserProfilePage).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        Resources.Register(typeof(UserProfilePage).Assembly);
        ((ScriptedWeb)stage.Host.Platform.Web).Answer = request =>
            ScriptedWeb.Text(request.Address.AbsolutePath.Contains("users", StringComparison.Ordinal) ? Player : "{}");
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1 },
                    user_settings = new(),
                }
            )
        );
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        var costs = stage.Measure(Openings * Between, frame =>
        {
            if (frame % Between == 0)
                UserProfilePage.LoadProfilePage(7);
            else if (frame % Between == Between - 10)
                PopupsScheduler.DismissAll();
        });
        yield return Costs.Line("A player's page comes in: 99 % of the frames below", costs.Longest(0.99), "ms", 16);
        yield return Costs.Line("The longest of them", costs.Longest(1), "ms", 16);
    }
}
