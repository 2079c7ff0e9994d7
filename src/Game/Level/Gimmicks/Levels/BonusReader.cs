/*
 * Turns the text of a bonus level's file into a BonusFile, or throws at the first rule it breaks.
 * Read parses the text, checks what concerns the level as a whole, and then hands the sand or the
 * pile to its own check. Every rule goes through Expect, which throws with the file's name and a
 * line that is mostly found by searching the text for the member's name. The order of the checks
 * therefore decides which of several problems is reported.
 */
using Engine;

namespace Gameplay.Construction;

/// <summary>Reads and validates the files of bonus levels.</summary>
public static class BonusReader
{
    /// <summary>More items than this would neither fit into a basin nor into a frame's time.</summary>
    const int MostItems = 60;

    /// <exception cref="ContentException">The first problem, with its line.</exception>
    public static BonusFile Read(string text, string name)
    {
        var level = ContentJson.Read<BonusFile>(text, name);
        Expect(LandTheme.Names.Contains(level.Theme), LineOf("theme"),
            $"There is no theme \"{level.Theme}\". There are: {string.Join(", ", LandTheme.Names)}.");
        Expect(new[] { level.Sand != null, level.Pile != null, level.Axe }.Count(has => has) == 1, 1,
            "It needs exactly one of \"sand\", \"pile\" and \"axe\".");
        Expect(level.Axe || level.Trolleys.Count > 0, LineOf("trolleys"), "It needs a trolley.");
        // An empty list passes, as it may for an axe level.
        Expect(level.Trolleys.TrueForAll(IsBelowShaft), LineOf("trolleys"), "A trolley must stand below the shaft.");
        Expect(!level.Goblin || level.Pile != null, LineOf("goblin"), "A goblin needs a \"pile\" to fell him.");
        // A level without a hint passes, since null doesn't match the pattern; a hint with an
        // empty path fails.
        Expect(level.Hint is not { Path: [] }, LineOf("hint"), "A hint is a drag or a tap.");
        Expect(level.Goal > 0, LineOf("goal"), "The goal is at least 1.");
        Expect(level.Solution.Count > 0, LineOf("solution"), "It needs a \"solution\".");
        Expect(level.Mistake.Moves.Count > 0, LineOf("mistake"), "It needs a \"mistake\" with \"moves\".");
        if (level.Sand != null) CheckSand(level.Sand);
        if (level.Pile != null) CheckPile(level.Pile);
        return level;

        void CheckSand(SandFile sand)
        {
            // Each buried position counts as one coin: 50 loose and 8 buried make 58 and pass, 50
            // and 11 make 61 and fail. Loose coins are also checked alone, or -5 could hide behind
            // 10 buried ones.
            int coins = sand.Coins + sand.Buried.Sum(pocket => pocket.All.Count);
            Expect(sand.Coins >= 0 && coins is > 0 and <= MostItems, LineOf("sand"), $"It needs 1 to {MostItems} coins.");
            Expect(IsBelowShaft(sand.Chute), LineOf("chute"), "The chute must end above the sand.");
            foreach (var pocket in sand.Buried) CheckInShaft(pocket);
            foreach (var rock in sand.Rocks)
            {
                // The pattern also fails on a null rock or path, so it must come before the shaft
                // check, which reads the path.
                Expect(rock is { Along.All.Count: > 0, Radius: > 0 }, LineOf("rocks"), "A rock needs \"along\" and a radius above 0.");
                CheckInShaft(rock.Along);
            }
            foreach (var gimmick in sand.Gimmicks)
            {
                // Equal positions count once, so a rocket whose target is its start fails.
                Expect(gimmick.At.All.Distinct().Count() == (gimmick.Kind == GimmickKind.Rocket ? 2 : 1),
                    Math.Max(gimmick.At.Line, LineOf("gimmicks")), "\"at\" is one position, or start and target for a rocket.");
                CheckInShaft(gimmick.At);
            }
        }

        void CheckPile(PileFile pile)
        {
            Expect(pile.Count is > 0 and <= MostItems, LineOf("count"), $"A pile has 1 to {MostItems} items.");
            Expect(pile.Of.Count > 0 && !pile.Of.Contains(GoldenPileItem.TypeOfItem.Unknown), LineOf("of"),
                "A pile is made \"of\" Gem, Stone, Coin or Ore.");
            // Wrapped as a list of one, so that the shared check can report its line.
            CheckInShaft(new(LineOf("at"), [pile.At]));
        }

        // A point that clamping leaves unchanged is inside, borders included. The invariant format
        // keeps decimal points the same in every culture.
        void CheckInShaft(Points points) =>
            Expect(points.All.All(point => point == Vector2.Clamp(point, BonusFile.ShaftMin, BonusFile.ShaftMax)), points.Line,
                FormattableString.Invariant($"The shaft reaches only from {BonusFile.ShaftMin} to {BonusFile.ShaftMax}."));

        // A missing member is reported at the first line.
        int LineOf(string member) => Math.Max(ContentReport.LineOf($"\"{member}\":", text), 1);

        // The line and the message are worked out even when the rule holds, so they must not rely
        // on the condition having failed.
        void Expect(bool isFine, int line, string problem)
        {
            if (!isFine) throw new ContentException(name, line, problem);
        }
    }

    /// <summary>
    /// Compares X only, with both walls included; height plays no part.
    /// </summary>
    static bool IsBelowShaft(float x) => x >= BonusFile.ShaftMin.X && x <= BonusFile.ShaftMax.X;
}
