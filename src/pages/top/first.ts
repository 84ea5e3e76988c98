import '../../core/headStart';
