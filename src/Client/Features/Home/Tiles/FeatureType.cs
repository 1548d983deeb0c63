namespace Quorzel.Home;

enum FeatureType { GiftRoad, PiggyBank, Packs, Missions }
