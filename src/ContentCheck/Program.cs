using Engine;

// The game's classes are only found once its assembly is loaded.
System.Reflection.Assembly.Load("Game");

using var world = new World();
var problems = ContentCheck.Run().Problems;
foreach (string problem in problems) Console.Error.WriteLine(problem);
Console.WriteLine($"{Assets.In("").Count} assets, {problems.Count} problems.");
return problems.Count == 0 ? 0 : 1;
