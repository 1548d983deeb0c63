using Newtonsoft.Json.Linq;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>Lays out what the server has put on the blocks. Each part is laid once, whenever it comes.</summary>
sealed class GameGenerator(Platforms platforms, Snakes snakes, SceneObject parent)
{
    readonly Random random = Randomness.Generator();
    bool areBlocksGenerated,
        areObstaclesGenerated,
        areLootboxesGenerated;

    public List<Ladder> Ladders { get; } = [];

    /// <summary>All that moves by itself.</summary>
    public List<PlatformType> Creatures { get; } = [];

    public void GenerateProperties()
    {
        if (!areBlocksGenerated && GameStore.Read("board.blocks") is JArray blocks)
        {
            areBlocksGenerated = true;
            foreach (var block in platforms.list)
                block.SetHeight((float)(blocks.ElementAtOrDefault(block.platformNumber)?["height_offset"] ?? 0));
        }
        if (!areObstaclesGenerated && GameStore.Read("board.obstacles") is JArray obstacles)
        {
            areObstaclesGenerated = true;
            foreach (var obstacle in obstacles)
                SetupProperty(obstacle);
        }
        if (!areLootboxesGenerated && GameStore.Read("board.lootboxes") is JArray boxes)
        {
            areLootboxesGenerated = true;
            foreach (var box in boxes)
                Add(
                    new(ObstacleKind.LootBox, (int)box["id"]!, (int)box["position"]!, 0, []),
                    LootBox.Build((int)box["id"]!, (int)box["position"]!),
                    isOnTop: false
                );
        }
    }

    void SetupProperty(JToken obstacle)
    {
        var (from, to) = ((int)obstacle["from"]!, (int)obstacle["to"]!);
        if (!Playback.TryName<ObstacleKind>(obstacle["type"].ToText(), out var kind) || !IsBlock(from) || !IsBlock(to))
            return;
        var property = new Property(
            kind,
            (int)obstacle["id"]!,
            from,
            to,
            kind == ObstacleKind.Snake ? Snakes.GetPositions(platforms, from, to, parent, random) : []
        );
        switch (kind)
        {
            case ObstacleKind.Snake:
                var head = Add(property, Snake.Build(from), isOnTop: false);
                snakes.Add(head.Get<Snake>()!);
                break;
            case ObstacleKind.Ladder:
                Ladders.Add(Add(property, Ladder.Build(platforms, property, random), isOnTop: true).Get<Ladder>()!);
                break;
            case ObstacleKind.Spike:
                Add(property, Spike.Build(), isOnTop: true);
                break;
            case ObstacleKind.Trap:
                Add(property, Trap.Build(), isOnTop: false);
                break;
            case ObstacleKind.Bouncer:
                Add(property, Bouncer.Build(), isOnTop: true);
                break;
        }
    }

    /// <param name="isOnTop">It stands on the block, and not in its place.</param>
    SceneObject Add(Property property, SceneObject item, bool isOnTop)
    {
        var block = platforms[property.FromPlatform];
        item.Transform.AnchoredPosition = isOnTop ? block.MovementPosition : block.Transform.AnchoredPosition;
        platforms.AddProperty(property);
        var obstacle = item.Get<PlatformType>()!;
        block.AddType(obstacle);
        parent.Children.Add(item);
        Creatures.Add(obstacle);
        return item;
    }

    bool IsBlock(int number) => number >= 1 && number <= platforms.Count;
}
