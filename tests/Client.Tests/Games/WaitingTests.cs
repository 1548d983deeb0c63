namespace Quorzel.Client.Tests.Games;

public sealed class WaitingTests : TableStage
{
    public WaitingTests() => Resources.Register(typeof(State).Assembly);

    static SceneObject Show(string path)
    {
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() } });
        return Resources.Load<Template>(path)!.Create(canvas);
    }

    [Theory]
    [InlineData("", 0, "Start Invite TableSettings")]
    [InlineData(""" "whatsapp":true """, 0, "Start Share TableSettings")]
    [InlineData("", 1, "Message TableSettings")]
    [InlineData(""" "competition_id":5 """, 0, "Message Time")]
    public void Whoever_opened_the_table_starts_the_game(string state, int me, string shown)
    {
        Open(""" "state":"new_game" """ + (state == "" ? "" : "," + state), me: me);
        var popup = Show("Prefabs/Popups/Games/All/StartInvitePopUp");
        Assert.Equal(shown, string.Join(' ', popup.Children.Where(part => part.ActiveSelf && part.Name is not ("Title" or "Corner")).Select(part => part.Name)));
    }

    [Theory]
    [InlineData(""" "password":"", "game_options":{"final_score":61,"play_timeout":8,"no_kick_or_reseat":true} """, "Vavader", "61|8||Off|Off|Casual Game")]
    [InlineData(""" "password":"12", "quick":true, "game_options":{"final_score":61,"play_timeout":8,"punishable":true} """, "Vavader", "|8|12|On|On|quick_round")]
    [InlineData(""" "num_rounds":10, "game_options":{"play_timeout":20} """, "Estimation", "|20||On|Off|quick_round")]
    public void The_table_tells_what_holds_at_it(string state, string module, string told)
    {
        Open(state, module);
        var popup = Show("Prefabs/Popups/Games/GameOptionsPopUp").Get<GameOptionsPopUp>()!;
        Assert.Equal(told, string.Join('|', Seen(popup.finalScore), Seen(popup.timeout), Seen(popup.password), Mark(popup.allowKicking), Mark(popup.noLeaving), popup.gameTypeValueLocalize.Term));

        static string Seen(Label value) => value.Object.IsActive ? value.Text : "";
        static string Mark(RoundedImage option) => option.Object.GetInChildren<LocalizedText>()!.Term;
    }

    [Fact]
    public void A_table_of_Baloot_tells_whether_breaches_are_called_out()
    {
        Open(""" "qoyod_game":true """, "Baloot");
        var qoyod = Show("Prefabs/Popups/Games/GameOptionsPopUp").Get<GameOptionsPopUp>()!.qoyod;
        Assert.True(qoyod.Object.IsActive);
        Assert.Equal("On", qoyod.Object.GetInChildren<LocalizedText>()!.Term);
    }
}
