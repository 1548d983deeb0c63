using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A game with the number of things that are on in it, for a screen that shows a club's activities by game.</summary>
sealed class ClubActivityGame : Component
{
    public required Label numberText { get; init; }
    public required Image gameImage { get; init; }
    public required GenericButton button { get; init; }

    string gameName = "";

    public void UpdateClubActivityGame(string name, int count)
    {
        gameName = name;
        gameImage.Sprite = Resources.Load<Sprite>("GameIcons/" + name);
        numberText.Text = count.ToString(CultureInfo.InvariantCulture);
    }

    protected override void WhenCreated() =>
        button.Component.OnClick(() =>
        {
            UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateGameModule(gameName));
            OurSceneManager.GoToScene("ClubActivitiesList");
        });
}
