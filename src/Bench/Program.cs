using System.Globalization;
using Bench;
// One line for each figure: its name, what was measured, what it must not exceed, and the unit.
Print("physics-overhead", Bench.PhysicsOverhead.Measure(), 1.15, "times");
var (nanoseconds, bytes) = Bench.Resolve.Measure();
Print("resolve", nanoseconds, 200, "ns");
Print("resolve-memory", bytes, 0, "bytes");
Print("scheduler", Bench.SchedulerStep.Measure(), .3, "ms");
Print("tables", Bench.TableReading.Measure(), 5, "ms");
var (interfaceTime, interfaceBytes) = Bench.InterfaceFrame.Measure();
Print("interface", interfaceTime, .3, "ms");
Print("interface-memory", interfaceBytes, 0, "bytes");
var (frame, memory) = Bench.RoadWalk.MeasureRide();
Print("road", frame, 1, "ms");
Print("road-memory", memory, 0, "bytes");
Print("path", Bench.RoadWalk.MeasurePath(), .2, "ms");
Print("level-load", Bench.RoadWalk.MeasureLoading(), 50, "ms");

// One line a figure: its name, what was measured, what it must not exceed, and the unit. With names, only those benchmarks.
CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
foreach (var type in typeof(Benchmark).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Benchmark))).OrderBy(type => type.Name))
{
    if (args.Length > 0 && !args.Contains(type.Name, StringComparer.OrdinalIgnoreCase)) continue;
    try
    {
        foreach (var figure in ((Benchmark)Activator.CreateInstance(type)!).Run())
            Console.WriteLine($"{figure.Name} {figure.Measured:0.00} {figure.Limit} {figure.Unit}");
    }
    catch (Exception error)
    {
        Console.Error.WriteLine($"{type.Name} failed: {error}");
    }
}
