using Quorzel.Shell;

namespace Quorzel.Client.Tests.Competitions;

public sealed class CompetitionHeaderTests
{
    [Fact]
    public void A_competition_with_a_computer_partner_shows_him_whatever_its_prize()
    {
        using var host = new TestHost();
        ClientStart.Load(host.Engine);
        Scenes.Place(InCompetitionInformation.Build("InCompetitionNew"));
        UniduxWrapper.Dispatch(
            CompetitionReducer.ActionCreator.UpdateCompetition(
                new()
                {
                    user = new() { id = -1 },
                    game_module = "Vavader",
                    with_ai_partnering = true,
                    reward_bundle = new() { xps = 5 },
                }
            )
        );
        var computer = Resources.Load<Sprite>("Avatars/computer");
        Assert.NotNull(computer);
        Assert.Same(computer, Scenes.FindFirst<PrizePicture>()!.image.Sprite);
    }
}
