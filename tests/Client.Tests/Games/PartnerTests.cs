namespace Quorzel.Client.Tests.Games;

/// <summary>A game with a partner whom the computer plays.</summary>
public sealed class PartnerTests : PlayedTable
{
    [Fact]
    public void A_player_chooses_his_partner_and_says_what_he_thinks_of_him()
    {
        using var host = new PlayingHost(Server, new MemoryDisk(), small: true, language: "English");
        host.ComeHome();
        host.Click("PlayNow");
        host.Seconds(1);
        host.Click("Partner");
        // The first time it is explained.
        host.Click("Ok");
        host.Click("Start");
        host.Until(static () => GameStore.InState("ai_selecting"), "the question", 30);
        host.Until(static () => Scenes.FindFirst<ChooseAIPopUp>()?.avatarsContent.ChildCount > 1, "the partners");
        var partner = Scenes.FindFirst<ChooseAIPopUp>()!.avatarsContent.Children[1];
        host.Click(partner);

        host.Until(static () => GameStore.InState("hand_more") || GameStore.InState("in_hand"), "the deal", 30);
        Assert.InRange(GameStore.GetPlayerIdFromRealIndex(2), 101, 106);
        Assert.InRange(GameStore.GetPlayerIdFromRealIndex(3), 101, 106);
        new VavaderPlayer(host).Play(static () => GameStore.InState("in_hand"));
        host.Click("ActionsPanel");
        host.Click("LikePartnerButton");
        host.Until(static () => GameStore.Read("remaining_voters") is Newtonsoft.Json.Linq.JArray { Count: 0 }, "the vote");
    }
}
