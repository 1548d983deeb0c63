using Quorzel.LocalServer;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Competitions;

public sealed class PartnersInCompetitionsTests
{
    [Fact]
    public async Task Whoever_joins_with_a_computer_partner_chooses_him_and_how_he_bids()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new(), language: "English");
        host.ComeHome();
        CompetitionActions.GetCompetitions(null, null);
        host.Until(() => Offered() is not null, "the competitions");
        CompetitionActions.JoinCompetition(Offered()!, "competition_list");
        host.Until(() => PopupsScheduler.ContainsPopup("comp_ai_select_popup"), "the partners");
        // It is explained first.
        host.Click(Scenes.FindFirst<CompetitionAIOnboarding>()!.Object.FindDeepChild("Next")!);
        host.Click(Scenes.FindFirst<CompetitionAIOnboarding>()!.Object.FindDeepChild("Next")!);
        host.Seconds(1);
        host.Click("ChooseFirst");
        var partners = Scenes.FindFirst<CompetitionAiJoinPopup>()!.avatarsContent;
        host.Click(partners.Children[1]);
        host.Until(() => PopupsScheduler.ContainsPopup("comp_ai_option_selecting"), "the ways to bid");
        host.Click("Confirm");
        host.Seconds(1);
        host.Click("JoinWithTokens");
        host.Until(
            () => server.Log.Entries.Any(entry => entry.ToString().Contains("\"ai_character_id\":102", StringComparison.Ordinal)),
            "the request"
        );
        Assert.Contains(server.Log.Entries, entry => entry.ToString().Contains("\"bidding\":\"usual\"", StringComparison.Ordinal));

        static Quorzel.Models.Competition? Offered() =>
            UniduxWrapper
                .State.GetState<CompetitionState>()
                .Competitions?.FirstOrDefault(competition => competition.with_ai_partnering == true);
    }
}
