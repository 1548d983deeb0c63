using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Games.ShootIt;

/// <summary>Lets the player choose how to line up from the next time on, and buy more ways to do so.</summary>
sealed partial class ShootItFormationConfiguratorPopup : Component, ITemplate
{
    const string Id = "shoot_it_formation_configurator_popup",
        Path = "Prefabs/Popups/Games/ShootIt/FormationConfiguratorPopup";

    readonly Match match = ShootIt.Match;
    readonly List<ShootItFormationListItem> renderedFormations = [];

    /// <summary>Each page holds a grid.</summary>
    public required Interface.PageStrip Formations { get; init; }

    static int Chosen => ShootIt.Match.ChosenFormations.ElementAtOrDefault(Match.MyPlayerIndex);

    public static void Show() => PopupsScheduler.Show(new BasePopup(Id) { TemplatePath = Path });

    public void SelectFormation(int formationId)
    {
        ShootIt.SelectFormation(formationId);
        foreach (var card in renderedFormations)
            card.ToggleSelectedState(card.formationInfo.id == formationId);
    }

    protected override void WhenEnabled()
    {
        Listen(match.OnAvailableFormationsUpdate, RenderAvailableFormations);
        if (renderedFormations.Count > 0)
            RenderAvailableFormations();
    }

    /// <summary>Pages find out which way they are turned, and before this the strip around them isn't yet.</summary>
    protected override void WhenStarted() => RenderAvailableFormations();

    void RenderAvailableFormations()
    {
        if (renderedFormations.Count == 0)
            Render([]);
        ItemsProvider.GetItemsByType(Formation.ItemType, items =>
        {
            if (this != null)
                Render(items);
        });
    }

    void Render(List<Item> items)
    {
        var owned = (GameStore.Read("available_formations")?.ElementAtOrDefault(Match.MyPlayerIndex) ?? new Newtonsoft.Json.Linq.JArray())
            .Select(id => (int)id)
            .ToList();
        var chosen = Chosen;
        Formation[] formations =
        [
            Formation.Default,
            .. items.Select(Formation.Of).OfType<Formation>().Select(formation => formation with { owned = owned.Contains(formation.id) }),
        ];
        Formations.Pages.DestroyChildrenNow();
        renderedFormations.Clear();
        foreach (var some in formations.Chunk(Columns * Rows))
        {
            var page = Page();
            Formations.Pages.Children.Add(page);
            foreach (var formation in some)
            {
                var card = ShootItFormationListItem.Build(this, formation with { selected = formation.id == chosen });
                page.Children.Add(card);
                renderedFormations.Add(card.Get<ShootItFormationListItem>()!);
            }
        }
        Formations.Dots.Component.Mark();
    }
}
